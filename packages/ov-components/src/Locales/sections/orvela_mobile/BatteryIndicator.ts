import type { Section } from "ov-components/Locales/Text";

export const BatteryIndicator = {
  batteryLevelTemplate: {
    en_us: "Battery Level: #{LEVEL}#",
    fr_ca: "Niveau de la pile : #{LEVEL}#",
    es_mx: "Nivel de la batería: #{LEVEL}#",
  },
  unknown: { en_us: "Unknown", fr_ca: "Inconnu", es_mx: "Desconocido" },
} satisfies Section;
