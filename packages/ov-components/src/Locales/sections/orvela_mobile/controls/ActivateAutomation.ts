import type { Section } from "ov-components/Locales/Text";

export const ActivateAutomation = {
  runNow: { en_us: "Run Now", fr_ca: "Exécuter", es_mx: "Ejecutar ahora" },
  runningTemplate: {
    en_us: "Running '#{NAME}#'",
    fr_ca: "Exécution de « #{NAME}# »",
    es_mx: "Ejecutando «#{NAME}#»",
  },
} satisfies Section;
