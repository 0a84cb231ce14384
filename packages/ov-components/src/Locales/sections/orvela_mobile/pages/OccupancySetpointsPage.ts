import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const OccupancySetpointsPage = {
  title: {
    en_us: "Occupancy Setpoints",
    fr_ca: "Consignes d'occupation",
    es_mx: "Temperaturas por ocupación",
  },
  occupiedLabel: commonTexts.occupied,
  unoccupiedLabel: commonTexts.unoccupied,
  applyToAdditionalStats: {
    en_us: "Apply setpoints to additional thermostats?",
    fr_ca: "Appliquer les consignes à d'autres thermostats?",
    es_mx: "¿Aplicar las temperaturas a otros termostatos?",
  },
  savingSetpoints: {
    en_us: "Saving Setpoints...",
    fr_ca: "Enregistrement des consignes...",
    es_mx: "Guardando temperaturas...",
  },
  saveSuccessful: {
    en_us: "Setpoints saved successfully.",
    fr_ca: "Les consignes ont été enregistrées.",
    es_mx: "Las temperaturas se guardaron.",
  },
} satisfies Section;
