import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const AlertListPage = {
  title: commonTexts.alerts,
  contactsButton: commonTexts.users,
  noAlerts: { en_us: "There are no alerts.", fr_ca: "Il n'y a aucune alerte.", es_mx: "No hay alertas." },
  notLoaded: {
    en_us: "The latest alerts could not be loaded.",
    fr_ca: "Les dernières alertes n'ont pas pu être chargées.",
    es_mx: "No se pudieron cargar las alertas más recientes.",
  },
  clear: commonTexts.clear,
  clearAll: { en_us: "Clear All", fr_ca: "Tout effacer", es_mx: "Borrar todo" },
  clearAllConfirmation: {
    en_us: "Are you sure you want to clear all alerts?",
    fr_ca: "Voulez-vous vraiment effacer toutes les alertes?",
    es_mx: "¿Seguro que desea borrar todas las alertas?",
  },
} satisfies Section;
