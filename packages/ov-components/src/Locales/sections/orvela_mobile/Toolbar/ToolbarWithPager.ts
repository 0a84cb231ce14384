import type { Section } from "ov-components/Locales/Text";

export const ToolbarWithPager = {
  pageTemplate: {
    en_us: "#{PAGE}# of #{COUNT}#",
    fr_ca: "#{PAGE}# sur #{COUNT}#",
    es_mx: "#{PAGE}# de #{COUNT}#",
  },
  previousPage: { en_us: "Previous page", fr_ca: "Page précédente", es_mx: "Página anterior" },
  nextPage: { en_us: "Next page", fr_ca: "Page suivante", es_mx: "Página siguiente" },
} satisfies Section;
