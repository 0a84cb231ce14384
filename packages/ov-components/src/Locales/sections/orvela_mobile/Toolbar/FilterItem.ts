import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const FilterItem = {
  filterLabel: { en_us: "Filter", fr_ca: "Filtrer", es_mx: "Filtrar" },
  clearButton: { en_us: "Clear", fr_ca: "Effacer", es_mx: "Borrar" },
  applyButton: commonTexts.apply,
} satisfies Section;
