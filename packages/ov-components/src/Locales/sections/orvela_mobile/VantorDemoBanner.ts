import type { Section } from "ov-components/Locales/Text";

export const VantorDemoBanner = {
  saveDoesNotOccur: {
    en_us: "Demo – save does not occur",
    fr_ca: "Démo – rien n'est enregistré",
    es_mx: "Demo: no se guarda nada",
  },
} satisfies Section;
