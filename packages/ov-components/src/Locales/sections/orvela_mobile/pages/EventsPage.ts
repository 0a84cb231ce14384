import type { Section } from "ov-components/Locales/Text";

export const EventsPage = {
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
