import type { Section } from "ov-components/Locales/Text";

export const local_settings = {
  unknownError: {
    en_us: "An unknown error occured.",
    fr_ca: "Une erreur inconnue s'est produite.",
    es_mx: "Ocurrió un error desconocido.",
  },
} satisfies Section;
