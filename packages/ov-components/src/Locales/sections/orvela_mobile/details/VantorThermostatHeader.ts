import type { Section } from "ov-components/Locales/Text";

export const VantorThermostatHeader = {
  notConnected: {
    en_us: "The thermostat is not currently connected.",
    fr_ca: "Le thermostat n'est pas connecté en ce moment.",
    es_mx: "El termostato no está conectado en este momento.",
  },
} satisfies Section;
