import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const EventsPage = {
  title: commonTexts.events,
  loadingMessage: {
    en_us: "Loading events",
    fr_ca: "Chargement des événements",
    es_mx: "Cargando eventos",
  },
  noEvents: { en_us: "There are no events.", fr_ca: "Il n'y a aucun événement.", es_mx: "No hay eventos." },
  notLoaded: {
    en_us: "The events could not be loaded.",
    fr_ca: "Les événements n'ont pas pu être chargés.",
    es_mx: "No se pudieron cargar los eventos.",
  },
  dateToLate: {
    en_us: "Date too late",
    fr_ca: "Date trop tardive",
    es_mx: "La fecha es demasiado tardía",
  },
  dateToEarly: {
    en_us: "Date too early",
    fr_ca: "Date trop hâtive",
    es_mx: "La fecha es demasiado temprana",
  },
} satisfies Section;
