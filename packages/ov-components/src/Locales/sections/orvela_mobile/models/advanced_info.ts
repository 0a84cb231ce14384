import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const advanced_info = { errorOccurred: commonTexts.errorOccurred } satisfies Section;
