import type { Section } from "ov-components/Locales/Text";

export const SenvaroExtra = {
  usingTemplate: {
    en_us: "#{NAME}# is now using SENVARO™!",
    fr_ca: "#{NAME}# utilise maintenant SENVARO™!",
    es_mx: "¡#{NAME}# ya usa SENVARO™!",
  },
} satisfies Section;
