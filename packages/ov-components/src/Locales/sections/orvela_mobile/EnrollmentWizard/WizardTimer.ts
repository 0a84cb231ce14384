import type { Section } from "ov-components/Locales/Text";

export const WizardTimer = {
  restart: { en_us: "Restart", fr_ca: "Redémarrer", es_mx: "Reiniciar" },
} satisfies Section;
