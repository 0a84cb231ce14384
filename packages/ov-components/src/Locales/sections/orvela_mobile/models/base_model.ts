import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const base_model = {
  lostChange: commonTexts.lostChange,
  networkError: commonTexts.networkError,
  unkownError: { en_us: "Unknown Error", fr_ca: "Erreur inconnue", es_mx: "Error desconocido" },
} satisfies Section;
