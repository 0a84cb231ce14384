import type { Section } from "ov-components/Locales/Text";

export const ThermostatSetpointControls = {
  coolTo: { en_us: "Cool To", fr_ca: "Refroidir à", es_mx: "Enfriar a" },
  heatTo: { en_us: "Heat To", fr_ca: "Chauffer à", es_mx: "Calentar a" },
} satisfies Section;

export const VantorThermostatSetpointControls = ThermostatSetpointControls;
