import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const ChooseOrDeleteDialog = {
  deleteConfirmationTemplate: {
    en_us: "Are you sure you want to delete #{NAME}#?",
    fr_ca: "Voulez-vous vraiment supprimer #{NAME}#?",
    es_mx: "¿Seguro que desea eliminar #{NAME}#?",
  },
  deleteButton: commonTexts.delete,
  emptyMessage: {
    en_us: "There is nothing here yet.",
    fr_ca: "Il n'y a rien ici pour l'instant.",
    es_mx: "Aún no hay nada aquí.",
  },
  cancelButton: commonTexts.cancel,
  confirmButton: commonTexts.ok,
} satisfies Section;
