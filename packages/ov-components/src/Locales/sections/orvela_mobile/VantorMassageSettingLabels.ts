import type { Section } from "ov-components/Locales/Text";

export const VantorMassageSettingLabels = {
  timedOverride: {
    en_us: "Timed Override",
    fr_ca: "Dérogation minutée",
    es_mx: "Anulación temporizada",
  },
  untilNextEvent: {
    en_us: "Until next scheduled event",
    fr_ca: "Jusqu'au prochain événement prévu",
    es_mx: "Hasta el próximo evento programado",
  },
} satisfies Section;
