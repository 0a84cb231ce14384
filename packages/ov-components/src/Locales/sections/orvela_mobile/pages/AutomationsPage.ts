import type { Section } from "ov-components/Locales/Text";

export const AutomationsPage = {
  title: { en_us: "Automations", fr_ca: "Automatisations", es_mx: "Automatizaciones" },
  newAutomation: {
    en_us: "New Automation",
    fr_ca: "Nouvelle automatisation",
    es_mx: "Nueva automatización",
  },
} satisfies Section;
