import type { Section } from "ov-components/Locales/Text";
import { base_model } from "./base_model";

export const followLink = {
  unknownError: base_model.unkownError,
} satisfies Section;
