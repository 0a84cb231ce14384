import type { Section } from "ov-components/Locales/Text";

export const ActionButtons = {
  tellingActionTemplate: {
    en_us: "Telling #{NAME}# to #{ACTION}#",
    fr_ca: "Dire #{NAME}# à #{ACTION}#",
    es_mx: "Diciéndole #{NAME}# a #{ACTION}#",
  },
} satisfies Section;
