import type { Section } from "ov-components/Locales/Text";

export const PagerDots = {
  pageTemplate: { en_us: "Page #{NUMBER}#", fr_ca: "Page #{NUMBER}#", es_mx: "Página #{NUMBER}#" },
} satisfies Section;
