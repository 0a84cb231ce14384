import type { Section } from "ov-components/Locales/Text";

export const Panel = {
  collapse: { en_us: "Collapse", fr_ca: "Réduire", es_mx: "Contraer" },
  expand: { en_us: "Expand", fr_ca: "Développer", es_mx: "Expandir" },
} satisfies Section;
