import type { Section } from "ov-components/Locales/Text";

export const DefaultDeviceHeader = {
  batteryTemplate: { en_us: "Battery: #{LEVEL}#", fr_ca: "Pile : #{LEVEL}#", es_mx: "Batería: #{LEVEL}#" },
  lastUpdated: { en_us: "Last Updated:", fr_ca: "Dernière mise à jour :", es_mx: "Última actualización:" },
  notConnected: { en_us: "Not connected", fr_ca: "Non connecté", es_mx: "Sin conexión" },
  signalStrengthTemplate: {
    en_us: "Signal strength: #{STRENGTH}#",
    fr_ca: "Intensité du signal : #{STRENGTH}#",
    es_mx: "Intensidad de la señal: #{STRENGTH}#",
  },
  low: { en_us: "Low", fr_ca: "Faible", es_mx: "Baja" },
} satisfies Section;
