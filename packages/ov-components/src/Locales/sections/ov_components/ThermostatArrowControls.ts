import type { Section } from "ov-components/Locales/Text";

export const ThermostatArrowControls = {
  increaseCool: {
    en_us: "Increase Cool Setpoint",
    fr_ca: "Augmenter la consigne de climatisation",
    es_mx: "Aumentar la temperatura de frío",
  },
  decreaseCool: {
    en_us: "Decrease Cool Setpoint",
    fr_ca: "Réduire la consigne de climatisation",
    es_mx: "Reducir la temperatura de frío",
  },
  increaseHeat: {
    en_us: "Increase Heat Setpoint",
    fr_ca: "Augmenter la consigne de chauffage",
    es_mx: "Aumentar la temperatura de calor",
  },
  decreaseHeat: {
    en_us: "Decrease Heat Setpoint",
    fr_ca: "Réduire la consigne de chauffage",
    es_mx: "Reducir la temperatura de calor",
  },
  /** Read out by screen readers while the setpoint isn't being changed. */
  heatSetpoint: {
    en_us: "Heat setpoint: #{VALUE}#.",
    fr_ca: "Consigne de chauffage : #{VALUE}#.",
    es_mx: "Temperatura de calor: #{VALUE}#.",
  },
  coolSetpoint: {
    en_us: "Cool setpoint: #{VALUE}#.",
    fr_ca: "Consigne de climatisation : #{VALUE}#.",
    es_mx: "Temperatura de frío: #{VALUE}#.",
  },
} satisfies Section;
