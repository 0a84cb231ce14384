import type { Section } from "ov-components/Locales/Text";

export const account = {
  firstName: { en_us: "First Name", fr_ca: "Prénom", es_mx: "Nombre de pila" },
} satisfies Section;
