import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const SignUpComplete = {
  title: { en_us: "Account Created", fr_ca: "Compte créé", es_mx: "Cuenta creada" },
  createdMessage: {
    en_us: "Your account has been created. Please take a moment to fill out some additional details.",
    fr_ca:
      "Votre compte a été créé. Veuillez prendre un instant pour fournir quelques renseignements supplémentaires.",
    es_mx: "Su cuenta se ha creado. Tómese un momento para completar algunos datos adicionales.",
  },
  continue: commonTexts.continue,
} satisfies Section;
