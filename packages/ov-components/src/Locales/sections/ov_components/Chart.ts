import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const Chart = {
  chart: { en_us: "Chart", fr_ca: "Graphique", es_mx: "Gráfica" },
  legend: { en_us: "Legend", fr_ca: "Légende", es_mx: "Leyenda" },
  networkError: commonTexts.networkError,
  noValue: { en_us: "No value", fr_ca: "Aucune valeur", es_mx: "Sin valor" },
} satisfies Section;
