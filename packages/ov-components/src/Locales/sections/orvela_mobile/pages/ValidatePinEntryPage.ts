import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const ValidatePinEntryPage = {
  title: { en_us: "Unlock", fr_ca: "Déverrouiller", es_mx: "Desbloquear" },
  enterPin: { en_us: "Enter your PIN", fr_ca: "Entrez votre NIP", es_mx: "Ingrese su PIN" },
  pinEntryDisabled: {
    en_us: "PIN entry disabled for #{MINUTES}# minutes.",
    fr_ca: "Saisie du NIP désactivée pendant #{MINUTES}# minutes.",
    es_mx: "Ingreso del PIN desactivado durante #{MINUTES}# minutos.",
  },
  forgotPinTitle: { en_us: "Forgotten PIN", fr_ca: "NIP oublié", es_mx: "PIN olvidado" },
  forgotPinPrompt: {
    en_us: "Enter the username and password of your account to choose a new PIN.",
    fr_ca: "Entrez le nom d'utilisateur et le mot de passe de votre compte pour choisir un nouveau NIP.",
    es_mx: "Ingrese el nombre de usuario y la contraseña de su cuenta para elegir un nuevo PIN.",
  },
  resetPin: commonTexts.resetPin,
  newCodeNeeded: commonTexts.newCodeNeeded,
  logIn: commonTexts.logIn,
  chooseNewPin: {
    en_us: "Please choose a new PIN.",
    fr_ca: "Veuillez choisir un nouveau NIP.",
    es_mx: "Elija un nuevo PIN.",
  },
} satisfies Section;
