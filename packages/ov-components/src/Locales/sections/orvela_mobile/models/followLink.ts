import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const followLink = {
  lostChange: commonTexts.lostChange,
} satisfies Section;
