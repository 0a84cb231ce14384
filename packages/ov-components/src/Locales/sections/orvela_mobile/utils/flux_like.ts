import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const flux_like = {
  network: {
    requestTimedOut: commonTexts.requestTimedOut,
  },
  pin: {
    invalidPinToast: {
      en_us: "Invalid PIN. Please try again.",
      fr_ca: "NIP invalide. Veuillez réessayer.",
      es_mx: "PIN no válido.  Por favor intentar nuevamente.",
    },
  },
} satisfies Section;
