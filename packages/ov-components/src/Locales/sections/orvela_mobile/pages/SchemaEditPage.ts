import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const SchemaEditPage = {
  savingMessage: { en_us: "Saving", fr_ca: "Enregistrement", es_mx: "Guardando" },
  deletingMessage: { en_us: "Deleting", fr_ca: "Suppression", es_mx: "Eliminando" },
  deleteConfirmationMessage: commonTexts.deleteConfirmation,
  deleteConfirmationButton: commonTexts.delete,
} satisfies Section;
