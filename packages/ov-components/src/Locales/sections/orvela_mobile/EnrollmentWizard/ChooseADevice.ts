import type { Section } from "ov-components/Locales/Text";

export const ChooseADevice = {
  heading: { en_us: "Choose a Device", fr_ca: "Choisir un appareil", es_mx: "Elegir un dispositivo" },
  notCompatibleMessage: {
    en_us: "This thermostat is not compatible with Marlek Vantor.",
    fr_ca: "Ce thermostat n'est pas compatible avec Vantor",
    es_mx: "Este termostato no es compatible con Marlek Vantor.",
  },
} satisfies Section;
