import type { Section } from "ov-components/Locales/Text";

export const AccessCodeExtra = {
  accessCodes: { en_us: "Access Codes", fr_ca: "Codes d'accès", es_mx: "Códigos de acceso" },
  setUserCodes: {
    en_us: "Set User Codes",
    fr_ca: "Définir les codes d'utilisateur",
    es_mx: "Definir códigos de usuario",
  },
  temporaryCode: { en_us: "Temporary Code", fr_ca: "Code temporaire", es_mx: "Código temporal" },
  removeTemporaryCode: {
    en_us: "Remove temporary code?",
    fr_ca: "Supprimer le code temporaire?",
    es_mx: "¿Eliminar el código temporal?",
  },
} satisfies Section;
