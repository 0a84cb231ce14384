import type { Section } from "ov-components/Locales/Text";

export const Switch = {
  turnOn: { en_us: "Turn On", fr_ca: "Allumer", es_mx: "Encender" },
  turnOff: { en_us: "Turn Off", fr_ca: "Éteindre", es_mx: "Apagar" },
  turningOnTemplate: {
    en_us: "Turning on '#{NAME}#'",
    fr_ca: "Mise en marche de « #{NAME}# »",
    es_mx: "Encendiendo «#{NAME}#»",
  },
  turningOffTemplate: {
    en_us: "Turning off '#{NAME}#'",
    fr_ca: "Arrêt de « #{NAME}# »",
    es_mx: "Apagando «#{NAME}#»",
  },
} satisfies Section;
