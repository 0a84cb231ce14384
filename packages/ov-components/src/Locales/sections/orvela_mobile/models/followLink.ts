import type { Section } from "ov-components/Locales/Text";

export const followLink = {
  lost: {
    en_us: "No answer: it isn't known whether your change got through.",
    fr_ca: "Pas de réponse : on ne sait pas si votre changement a été transmis.",
    es_mx: "Sin respuesta: no se sabe si su cambio se transmitió.",
  },
} satisfies Section;
