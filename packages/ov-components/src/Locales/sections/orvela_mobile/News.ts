import { ToolbarWithPager } from "ov-components/Locales/sections/orvela_mobile/Toolbar/ToolbarWithPager";
import type { Section } from "ov-components/Locales/Text";

export const News = {
  showAtStartup: {
    en_us: "Show news at startup?",
    fr_ca: "Afficher les nouvelles au démarrage?",
    es_mx: "¿Mostrar las noticias al iniciar?",
  },
  previousPage: ToolbarWithPager.previousPage,
  nextPage: ToolbarWithPager.nextPage,
  datePattern: { en_us: "ddd MMM DD YYYY", fr_ca: "ddd D MMM YYYY", es_mx: "ddd D MMM YYYY" },
} satisfies Section;
