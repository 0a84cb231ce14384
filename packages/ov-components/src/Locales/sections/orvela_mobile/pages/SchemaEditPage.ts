import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const SchemaEditPage = {
  savingMessage: { en_us: "Saving", fr_ca: "Enregistrement", es_mx: "Guardando" },
  deletingMessage: { en_us: "Deleting", fr_ca: "Suppression", es_mx: "Eliminando" },
  deleteConfirmationMessage: {
    en_us: "Are you sure you want to delete this?",
    fr_ca: "Voulez-vous vraiment supprimer cet élément?",
    es_mx: "¿Seguro que desea eliminar esto?",
  },
  deleteConfirmationButton: commonTexts.delete,
} satisfies Section;
