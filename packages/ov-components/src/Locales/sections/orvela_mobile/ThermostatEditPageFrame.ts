import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const ThermostatEditPageFrame = {
  cancel: commonTexts.cancel,
  apply: commonTexts.apply,
  saveError: { en_us: "Unexpected Error", fr_ca: "Erreur inattendue", es_mx: "Error inesperado" },
} satisfies Section;
