import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const WindowShade = {
  stop: commonTexts.stop,
  stoppingTemplate: {
    en_us: "Stopping '#{NAME}#'",
    fr_ca: "Interruption de « #{NAME}# »",
    es_mx: "Deteniendo «#{NAME}#»",
  },
  settingTemplate: {
    en_us: "Setting '#{NAME}#' to #{LEVEL}#",
    fr_ca: "Réglage de « #{NAME}# » à #{LEVEL}#",
    es_mx: "Ajustando «#{NAME}#» a #{LEVEL}#",
  },
} satisfies Section;
