import type { Section } from "ov-components/Locales/Text";

export const SensorExtra = {
  sensorReadings: { en_us: "Sensor Readings", fr_ca: "Lectures des capteurs", es_mx: "Lecturas de sensores" },
} satisfies Section;
