import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const AccessCodeExtra = {
  accessCodes: { en_us: "Access Codes", fr_ca: "Codes d'accès", es_mx: "Códigos de acceso" },
  setUserCodes: {
    en_us: "Set User Codes",
    fr_ca: "Définir les codes d'utilisateur",
    es_mx: "Definir códigos de usuario",
  },
  temporaryCode: commonTexts.temporaryCode,
  removeTemporaryCode: {
    en_us: "Remove temporary code?",
    fr_ca: "Supprimer le code temporaire?",
    es_mx: "¿Eliminar el código temporal?",
  },
} satisfies Section;
