import { ThermostatDetailsHeader } from "ov-components/Locales/sections/ov_components/ThermostatDetailsHeader";
import type { Section } from "ov-components/Locales/Text";

export const ThermostatStatusPane = {
  outside: ThermostatDetailsHeader.outside,
  humidity: ThermostatDetailsHeader.humidity,
  compressor: { en_us: "Compressor", fr_ca: "Compresseur", es_mx: "Compresor" },
} satisfies Section;
