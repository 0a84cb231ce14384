import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const SignUpPromoPage = {
  title: { en_us: "Promotion Code", fr_ca: "Code promotionnel", es_mx: "Código promocional" },
  apply: commonTexts.apply,
  noCode: {
    en_us: "I do not have a promotion code",
    fr_ca: "Je n'ai pas de code promotionnel",
    es_mx: "No tengo un código promocional",
  },
} satisfies Section;
