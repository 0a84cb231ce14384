import type { Section } from "ov-components/Locales/Text";

export const Dimmer = {
  settingLevelTemplate: {
    en_us: "Setting level for '#{NAME}#'",
    fr_ca: "Réglage de l'intensité de « #{NAME}# »",
    es_mx: "Ajustando el nivel de «#{NAME}#»",
  },
} satisfies Section;
