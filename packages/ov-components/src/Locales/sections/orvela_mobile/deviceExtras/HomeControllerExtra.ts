import type { Section } from "ov-components/Locales/Text";

export const HomeControllerExtra = {
  controllerButtons: {
    en_us: "Controller Buttons",
    fr_ca: "Boutons du contrôleur",
    es_mx: "Botones del controlador",
  },
} satisfies Section;
