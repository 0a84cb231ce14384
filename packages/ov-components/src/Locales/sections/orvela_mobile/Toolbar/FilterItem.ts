import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const FilterItem = {
  filterLabel: { en_us: "Filter", fr_ca: "Filtrer", es_mx: "Filtrar" },
  clearButton: commonTexts.clear,
  applyButton: commonTexts.apply,
} satisfies Section;
