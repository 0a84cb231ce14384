import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const TopBar = {
  back: commonTexts.back,
  menu: { en_us: "Menu", fr_ca: "Menu", es_mx: "Menú" },
  changeNotSaved: {
    en_us: "Change could not be saved.",
    fr_ca: "La modification n'a pas pu être enregistrée.",
    es_mx: "No se pudo guardar el cambio.",
  },
} satisfies Section;
