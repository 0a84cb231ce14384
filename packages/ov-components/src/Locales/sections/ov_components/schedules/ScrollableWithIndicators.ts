import type { Section } from "ov-components/Locales/Text";

export const ScrollableWithIndicators = {
  more: { en_us: "More", fr_ca: "Plus", es_mx: "Más" },
} satisfies Section;
