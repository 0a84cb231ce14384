import type { Section } from "ov-components/Locales/Text";

export const NestCamera = {
  notAvailable: {
    en_us: "The Nest application is not available for your platform.",
    fr_ca: "L'application Nest n'est pas offerte pour votre plateforme.",
    es_mx: "La aplicación Nest no está disponible para su plataforma.",
  },
  notInstalled: {
    en_us: "Please install the Nest application for your platform.",
    fr_ca: "Veuillez installer l'application Nest pour votre plateforme.",
    es_mx: "Instale la aplicación Nest para su plataforma.",
  },
} satisfies Section;
