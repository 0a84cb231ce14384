import type { Section } from "ov-components/Locales/Text";

export const SignUpSchemaPage = {
  signUp: { en_us: "Sign Up", fr_ca: "Inscription", es_mx: "Registrarse" },
  transferAccount: {
    en_us: "Transfer Account",
    fr_ca: "Transfert de compte",
    es_mx: "Transferir cuenta",
  },
  greeting: { en_us: "Hello!", fr_ca: "Bonjour!", es_mx: "¡Hola!" },
  description: {
    en_us:
      "Please fill out the fields below in order to activate the Vantor account that was transferred to you.",
    fr_ca: "Veuillez remplir les champs ci-dessous afin d'activer le compte Vantor qui vous a été transféré.",
    es_mx: "Complete los campos siguientes para activar la cuenta de Vantor que se le transfirió.",
  },
  usernameInformation: {
    en_us: "Username is permanently tied to account.\u00a0Create a username meaningful to the owner.",
    fr_ca:
      "Le nom d'utilisateur est lié au compte de façon permanente.\u00a0Choisissez-en un qui a un sens pour le propriétaire.",
    es_mx:
      "El nombre de usuario queda vinculado a la cuenta de forma permanente.\u00a0Elija uno que sea significativo para el propietario.",
  },
} satisfies Section;
