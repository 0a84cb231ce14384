import type { Section } from "ov-components/Locales/Text";

export const schedule = {
  schedulingEnabled: {
    en_us: "Scheduling enabled.",
    fr_ca: "L'horaire est activé.",
    es_mx: "El horario está activado.",
  },
  schedulingNotEnabled: {
    en_us: "Scheduling could not be enabled. Please try again later.",
    fr_ca: "L'horaire n'a pas pu être activé. Veuillez réessayer plus tard.",
    es_mx: "No se pudo activar el horario. Inténtelo de nuevo más tarde.",
  },
} satisfies Section;
