import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const UserCodeEdit = {
  savingUserCode: {
    en_us: "Saving user code...",
    fr_ca: "Enregistrement du code d'utilisateur...",
    es_mx: "Guardando código de usuario...",
  },
  removingUserCode: {
    en_us: "Removing user code",
    fr_ca: "Suppression du code d'utilisateur",
    es_mx: "Eliminando código de usuario",
  },
  deleteConfirmation: commonTexts.deleteConfirmation,
  yesDelete: { en_us: "Yes, Delete", fr_ca: "Oui, supprimer", es_mx: "Sí, eliminar" },
} satisfies Section;
