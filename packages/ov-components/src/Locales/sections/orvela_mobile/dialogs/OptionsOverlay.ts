import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const OptionsOverlay = {
  back: commonTexts.back,
  cancel: commonTexts.cancel,
  next: { en_us: "Next", fr_ca: "Suivant", es_mx: "Siguiente" },
  finish: commonTexts.finish,
} satisfies Section;
