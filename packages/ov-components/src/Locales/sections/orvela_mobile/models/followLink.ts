import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";
import { base_model } from "./base_model";

export const followLink = {
  lostChange: commonTexts.lostChange,
  unknownError: base_model.unkownError,
} satisfies Section;
