import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const TemporaryCodeEdit = {
  title: commonTexts.temporaryCode,
  code: { en_us: "Code", fr_ca: "Code", es_mx: "Código" },
  codeRequired: {
    en_us: "Code is required",
    fr_ca: "Le code est obligatoire",
    es_mx: "El código es obligatorio",
  },
  codeLengthTemplate: {
    en_us: "Code must be #{LENGTH}# characters",
    fr_ca: "Le code doit compter #{LENGTH}# caractères",
    es_mx: "El código debe tener #{LENGTH}# caracteres",
  },
  onlyDigits: {
    en_us: "Only digits are allowed",
    fr_ca: "Seuls les chiffres sont permis",
    es_mx: "Solo se permiten dígitos",
  },
  settingTemporaryCode: {
    en_us: "Setting Temporary Code",
    fr_ca: "Définition du code temporaire",
    es_mx: "Definiendo el código temporal",
  },
} satisfies Section;
