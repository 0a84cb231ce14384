import type { Section } from "ov-components/Locales/Text";

/**
 * Texts that screen readers read out after each change of a setpoint. In "Heat To: {setpoint}", the heat setpoint
 * replaces the placeholder.
 */
export const ThermostatSetpoints = {
  heatToCoolTo: {
    en_us: "Heat To: #{setpoint}#. Cool To: {setpoint}°",
    fr_ca: "Chauffer à : #{setpoint}#. Refroidir à : {setpoint}°",
    es_mx: "Calentar a: #{setpoint}#. Enfriar a: {setpoint}°",
  },
  coolToHeatTo: {
    en_us: "Cool To: {setpoint}. Heat To: {setpoint}°",
    fr_ca: "Refroidir à : {setpoint}. Chauffer à : {setpoint}°",
    es_mx: "Enfriar a: {setpoint}. Calentar a: {setpoint}°",
  },
  coolTo: {
    en_us: "Cool To: {setpoint}°",
    fr_ca: "Refroidir à : {setpoint}°",
    es_mx: "Enfriar a: {setpoint}°",
  },
  heatTo: {
    en_us: "Heat To: {setpoint}°",
    fr_ca: "Chauffer à : {setpoint}°",
    es_mx: "Calentar a: {setpoint}°",
  },
} satisfies Section;
