import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const Valve = {
  open: { en_us: "Open", fr_ca: "Ouvrir", es_mx: "Abrir" },
  close: commonTexts.close,
  openingTemplate: {
    en_us: "Opening '#{NAME}#'",
    fr_ca: "Ouverture de « #{NAME}# »",
    es_mx: "Abriendo «#{NAME}#»",
  },
  closingTemplate: {
    en_us: "Closing '#{NAME}#'",
    fr_ca: "Fermeture de « #{NAME}# »",
    es_mx: "Cerrando «#{NAME}#»",
  },
} satisfies Section;
