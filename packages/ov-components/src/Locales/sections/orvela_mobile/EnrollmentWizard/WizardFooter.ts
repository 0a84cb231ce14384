import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const WizardFooter = {
  cancel: commonTexts.cancel,
  continue: commonTexts.continue,
  close: { en_us: "Close", fr_ca: "Fermer", es_mx: "Cerrar" },
  finish: { en_us: "Finish", fr_ca: "Terminer", es_mx: "Finalizar" },
  startOver: { en_us: "Start Over", fr_ca: "Recommencer", es_mx: "Empezar de nuevo" },
} satisfies Section;
