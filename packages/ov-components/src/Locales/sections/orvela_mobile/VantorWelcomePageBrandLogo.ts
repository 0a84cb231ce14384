import type { Section } from "ov-components/Locales/Text";

export const VantorWelcomePageBrandLogo = {
  welcomeToVantor: {
    en_us: "Welcome to Vantor",
    fr_ca: "Bienvenue chez Vantor",
    es_mx: "Bienvenido a Vantor",
  },
} satisfies Section;
