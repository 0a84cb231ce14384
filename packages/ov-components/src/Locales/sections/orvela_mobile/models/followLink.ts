import type { Section } from "ov-components/Locales/Text";

export const followLink = {
  lost: {
    en_us: "No connection: your change didn't get through.",
    fr_ca: "Pas de connexion : votre changement n'a pas été transmis.",
    es_mx: "Sin conexión: su cambio no se transmitió.",
  },
} satisfies Section;
