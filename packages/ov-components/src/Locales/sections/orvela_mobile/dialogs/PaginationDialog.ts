import type { Section } from "ov-components/Locales/Text";

export const PaginationDialog = {
  selectPageHeader: { en_us: "SELECT PAGE", fr_ca: "CHOISIR UNE PAGE", es_mx: "ELEGIR PÁGINA" },
} satisfies Section;
