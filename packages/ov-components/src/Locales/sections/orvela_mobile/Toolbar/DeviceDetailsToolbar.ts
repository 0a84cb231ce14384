import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const DeviceDetailsToolbar = {
  setpointsLabel: { en_us: "Setpoints", fr_ca: "Consignes", es_mx: "Temperaturas" },
  eventsLabel: commonTexts.events,
  historyLabel: { en_us: "History", fr_ca: "Historique", es_mx: "Historial" },
  settingsLabel: commonTexts.settings,
  loadingSetpoints: {
    en_us: "Loading Setpoints",
    fr_ca: "Chargement des consignes",
    es_mx: "Cargando temperaturas",
  },
} satisfies Section;
