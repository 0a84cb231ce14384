import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

/** Keep these texts short: each has only a single line beside the device's icon. */
export const DefaultDeviceHeader = {
  batteryTemplate: { en_us: "Battery: #{LEVEL}#", fr_ca: "Pile : #{LEVEL}#", es_mx: "Batería: #{LEVEL}#" },
  lastUpdated: { en_us: "Last Updated:", fr_ca: "Mise à jour :", es_mx: "Actualizado:" },
  notConnected: { en_us: "Not connected", fr_ca: "Non connecté", es_mx: "Sin conexión" },
  signalStrengthTemplate: {
    en_us: "Signal strength: #{STRENGTH}#",
    fr_ca: "Signal : #{STRENGTH}#",
    es_mx: "Señal: #{STRENGTH}#",
  },
  low: commonTexts.low,
} satisfies Section;
