import type { Section } from "ov-components/Locales/Text";

export const Select = {
  selectAValue: { en_us: "Select A Value", fr_ca: "Choisir une valeur", es_mx: "Seleccionar un valor" },
} satisfies Section;
