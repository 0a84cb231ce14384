import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const ActivateUser = {
  activating: commonTexts.activatingTemplate,
  newActivationConfirmation: {
    en_us:
      "If you continue this user will not be able to control anything in your account until you complete the activation process again. Are you sure you want to generate a new activation code for this user?",
    fr_ca:
      "Si vous continuez, cet utilisateur ne pourra rien commander dans votre compte tant que vous n'aurez pas refait le processus d'activation. Voulez-vous vraiment générer un nouveau code d'activation pour cet utilisateur?",
    es_mx:
      "Si continúa, este usuario no podrá controlar nada en su cuenta hasta que complete de nuevo el proceso de activación. ¿Seguro que desea generar un nuevo código de activación para este usuario?",
  },
} satisfies Section;
