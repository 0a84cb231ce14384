import type { Section } from "ov-components/Locales/Text";

export const ThermostatDetailsHeader = {
  outside: { en_us: "Outside", fr_ca: "Extérieur", es_mx: "Exterior" },
  humidity: { en_us: "Humidity", fr_ca: "Humidité", es_mx: "Humedad" },
  compressorSpeed: {
    en_us: "Compressor Speed",
    fr_ca: "Vitesse du compresseur",
    es_mx: "Velocidad del compresor",
  },
} satisfies Section;
