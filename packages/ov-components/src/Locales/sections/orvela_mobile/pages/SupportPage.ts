import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const SupportPage = {
  title: commonTexts.supportAndFeedback,
  call: { en_us: "Call Support", fr_ca: "Appeler l'assistance", es_mx: "Llamar a soporte" },
  email: {
    en_us: "Email Support",
    fr_ca: "Écrire à l'assistance",
    es_mx: "Escribir a soporte",
  },
  help: { en_us: "Help Documentation", fr_ca: "Documentation d'aide", es_mx: "Documentación de ayuda" },
  terms: { en_us: "Terms of Use", fr_ca: "Conditions d'utilisation", es_mx: "Términos de uso" },
  openSourceLicenses: commonTexts.openSourceLicenses,
  transferAccount: {
    en_us: "Transfer Account",
    fr_ca: "Transférer le compte",
    es_mx: "Transferir la cuenta",
  },
  transferPrompt: {
    en_us: "To transfer this account to a new owner, please enter your password.",
    fr_ca: "Pour transférer ce compte à un nouveau propriétaire, veuillez entrer votre mot de passe.",
    es_mx: "Para transferir esta cuenta a un nuevo propietario, ingrese su contraseña.",
  },
  account: { en_us: "Account", fr_ca: "Compte", es_mx: "Cuenta" },
  version: { en_us: "Version", fr_ca: "Version", es_mx: "Versión" },
} satisfies Section;
