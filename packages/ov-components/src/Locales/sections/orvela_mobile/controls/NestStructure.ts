import type { Section } from "ov-components/Locales/Text";

export const NestStructure = {
  setHome: { en_us: "Set Home", fr_ca: "Mode présent", es_mx: "Poner en casa" },
  setAway: { en_us: "Set Away", fr_ca: "Mode absent", es_mx: "Poner ausente" },
  settingHomeTemplate: {
    en_us: "Setting '#{NAME}#' to Home",
    fr_ca: "Passage de « #{NAME}# » en mode présent",
    es_mx: "Cambiando «#{NAME}#» a en casa",
  },
  settingAwayTemplate: {
    en_us: "Setting '#{NAME}#' to Away",
    fr_ca: "Passage de « #{NAME}# » en mode absent",
    es_mx: "Cambiando «#{NAME}#» a ausente",
  },
} satisfies Section;
