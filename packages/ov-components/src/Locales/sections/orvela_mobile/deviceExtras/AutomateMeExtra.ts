import type { Section } from "ov-components/Locales/Text";

export const AutomateMeExtra = {
  automateMe: { en_us: "Automate Me", fr_ca: "M'automatiser", es_mx: "Automatizar" },
  automatedTemplate: {
    en_us: "#{NAME}# is now automated!",
    fr_ca: "#{NAME}# est maintenant automatisé!",
    es_mx: "¡#{NAME}# ya está automatizado!",
  },
} satisfies Section;
