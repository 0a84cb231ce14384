import type { Section } from "ov-components/Locales/Text";

/**
 * Read out by screen readers after each change of a setpoint. Each placeholder stands for the setpoint named before
 * it.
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
