import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const SignInPage = {
  title: { en_us: "Sign In", fr_ca: "Connexion", es_mx: "Iniciar sesión" },
  usernameLabel: commonTexts.username,
  passwordLabel: commonTexts.password,
  submit: commonTexts.submit,
  pin: {
    en_us: "Use 12-Digit Code",
    fr_ca: "Utiliser un code à 12 chiffres",
    es_mx: "Usar un código de 12 dígitos",
  },
  pointedToTemplate: {
    en_us: "Pointed to #{HOST}#",
    fr_ca: "Connecté à #{HOST}#",
    es_mx: "Conectado a #{HOST}#",
  },
} satisfies Section;
