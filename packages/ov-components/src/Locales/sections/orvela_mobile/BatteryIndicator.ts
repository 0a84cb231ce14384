import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const BatteryIndicator = {
  batteryLevelTemplate: {
    en_us: "Battery Level: #{LEVEL}#",
    fr_ca: "Niveau de la pile : #{LEVEL}#",
    es_mx: "Nivel de la batería: #{LEVEL}#",
  },
  unknown: commonTexts.unknown,
} satisfies Section;
