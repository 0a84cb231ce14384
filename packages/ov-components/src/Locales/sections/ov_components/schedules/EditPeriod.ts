import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const EditPeriod = {
  cannotBeBlank: {
    en_us: "The name of the period cannot be blank.",
    fr_ca: "Le nom de la période ne peut pas être vide.",
    es_mx: "El nombre del período no puede estar vacío.",
  },
  noSpecialCharacters: {
    en_us: "The name of the period cannot contain emojis or special characters.",
    fr_ca: "Le nom de la période ne peut contenir ni émojis ni caractères spéciaux.",
    es_mx: "El nombre del período no puede contener emojis ni caracteres especiales.",
  },
  applyChanges: {
    en_us: "Apply Changes To",
    fr_ca: "Appliquer les modifications à",
    es_mx: "Aplicar los cambios a",
  },
  cancel: commonTexts.cancel,
  apply: commonTexts.apply,
} satisfies Section;
