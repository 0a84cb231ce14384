import type { Section } from "ov-components/Locales/Text";

export const NotFoundPage = {
  pageNotFound: {
    en_us: "The page could not be found.",
    fr_ca: "La page est introuvable.",
    es_mx: "No se encontró la página.",
  },
  goBack: { en_us: "Go Back", fr_ca: "Retour", es_mx: "Regresar" },
} satisfies Section;
