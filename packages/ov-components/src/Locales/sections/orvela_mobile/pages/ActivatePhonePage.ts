import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const ActivatePhonePage = {
  title: commonTexts.activate,
  enter12DigitCode: {
    en_us: "Enter your 12-digit activation code",
    fr_ca: "Entrez votre code d'activation à 12 chiffres",
    es_mx: "Ingrese su código de activación de 12 dígitos",
  },
  activating: { en_us: "Activating", fr_ca: "Activation en cours", es_mx: "Activando" },
  networkError: commonTexts.networkError,
} satisfies Section;
