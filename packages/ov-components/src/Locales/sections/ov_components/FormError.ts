import type { Section } from "ov-components/Locales/Text";

export const FormError = {
  errorTemplate: { en_us: "Error: #{MESSAGE}#", fr_ca: "Erreur : #{MESSAGE}#", es_mx: "Error: #{MESSAGE}#" },
} satisfies Section;
