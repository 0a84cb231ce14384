import type { Section } from "ov-components/Locales/Text";

export const ToolbarWithPager = {
  pageTemplate: {
    en_us: "#{PAGE}# of #{COUNT}#",
    fr_ca: "#{PAGE}# sur #{COUNT}#",
    es_mx: "#{PAGE}# de #{COUNT}#",
  },
} satisfies Section;
