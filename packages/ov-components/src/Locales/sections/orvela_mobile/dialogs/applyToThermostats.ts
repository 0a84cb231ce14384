import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const applyToThermostats = { no: commonTexts.no, yes: commonTexts.yes } satisfies Section;
