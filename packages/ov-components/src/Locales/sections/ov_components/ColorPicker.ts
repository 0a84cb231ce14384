import type { Section } from "ov-components/Locales/Text";

export const ColorPicker = {
  warm: { en_us: "Warm", fr_ca: "Chaud", es_mx: "Cálido" },
  cool: { en_us: "Cool", fr_ca: "Froid", es_mx: "Frío" },
  red: { en_us: "Red", fr_ca: "Rouge", es_mx: "Rojo" },
  green: { en_us: "Green", fr_ca: "Vert", es_mx: "Verde" },
  blue: { en_us: "Blue", fr_ca: "Bleu", es_mx: "Azul" },
} satisfies Section;
