import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const RuntimeHistoryPage = {
  title: {
    en_us: "Runtime History",
    fr_ca: "Historique de fonctionnement",
    es_mx: "Historial de funcionamiento",
  },
  loadingDaily: {
    en_us: "Loading daily runtime history...",
    fr_ca: "Chargement de l'historique quotidien...",
    es_mx: "Cargando el historial diario...",
  },
  notLoaded: {
    en_us: "The history could not be loaded.",
    fr_ca: "L'historique n'a pas pu être chargé.",
    es_mx: "No se pudo cargar el historial.",
  },
  retryButton: commonTexts.retry,
} satisfies Section;
