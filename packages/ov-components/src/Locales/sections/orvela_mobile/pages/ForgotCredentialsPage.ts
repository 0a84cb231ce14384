import type { Section } from "ov-components/Locales/Text";

export const ForgotCredentialsPage = {
  ForgotCredentialsButton: {
    iForgotCredentials: {
      en_us: "I forgot my Username or Password",
      fr_ca: "J'ai oublié mon nom d'utilisateur ou mon mot de passe",
      es_mx: "Olvidé mi nombre de usuario o contraseña",
    },
  },
} satisfies Section;
