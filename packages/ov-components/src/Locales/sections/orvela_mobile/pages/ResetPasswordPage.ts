import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const ResetPasswordPage = {
  title: commonTexts.resetPassword,
  loading: {
    en_us: "Loading Reset Password",
    fr_ca: "Chargement de la réinitialisation du mot de passe",
    es_mx: "Cargando el restablecimiento de la contraseña",
  },
  instructions: {
    en_us: "Please fill out the following information to reset your password.",
    fr_ca: "Veuillez fournir les renseignements suivants pour réinitialiser votre mot de passe.",
    es_mx: "Complete la siguiente información para restablecer su contraseña.",
  },
  resetPassword: commonTexts.resetPassword,
  success: {
    en_us: "Password reset successful.",
    fr_ca: "Le mot de passe a été réinitialisé.",
    es_mx: "La contraseña se restableció correctamente.",
  },
} satisfies Section;
