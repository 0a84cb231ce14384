import type { Section } from "ov-components/Locales/Text";

export const NumericUpDownPicker = {
  up: { en_us: "up", fr_ca: "augmenter", es_mx: "subir" },
  down: { en_us: "down", fr_ca: "diminuer", es_mx: "bajar" },
} satisfies Section;
