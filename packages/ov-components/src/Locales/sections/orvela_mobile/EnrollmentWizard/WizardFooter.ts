import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const WizardFooter = {
  cancel: commonTexts.cancel,
  continue: commonTexts.continue,
  close: commonTexts.close,
  finish: commonTexts.finish,
  startOver: { en_us: "Start Over", fr_ca: "Recommencer", es_mx: "Empezar de nuevo" },
} satisfies Section;
