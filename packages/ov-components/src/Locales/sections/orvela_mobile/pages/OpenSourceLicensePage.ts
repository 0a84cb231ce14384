import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const OpenSourceLicensePage = {
  title: commonTexts.openSourceLicenses,
} satisfies Section;
