import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const Fan = {
  settingSpeedTemplate: {
    en_us: "Setting speed for '#{NAME}#'",
    fr_ca: "Réglage de la vitesse de « #{NAME}# »",
    es_mx: "Ajustando la velocidad de «#{NAME}#»",
  },
  off: { en_us: "Off", fr_ca: "Arrêt", es_mx: "Apagado" },
  low: commonTexts.low,
  medium: { en_us: "Medium", fr_ca: "Moyenne", es_mx: "Media" },
  high: { en_us: "High", fr_ca: "Élevée", es_mx: "Alta" },
} satisfies Section;
