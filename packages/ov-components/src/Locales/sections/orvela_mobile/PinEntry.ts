import type { Section } from "ov-components/Locales/Text";

export const PinEntry = {
  deleteDigit: {
    en_us: "Delete last digit",
    fr_ca: "Supprimer le dernier chiffre",
    es_mx: "Borrar el último dígito",
  },
  digitCount: {
    en_us: "#{COUNT}# digits",
    fr_ca: "#{COUNT}# chiffres",
    es_mx: "#{COUNT}# dígitos",
  },
  forgotPin: { en_us: "I forgot my PIN", fr_ca: "J'ai oublié mon NIP", es_mx: "Olvidé mi PIN" },
  licence: {
    en_us: "By using this app you accept its license agreement.",
    fr_ca: "En utilisant cette application, vous acceptez son contrat de licence.",
    es_mx: "Al usar esta aplicación, acepta su contrato de licencia.",
  },
} satisfies Section;
