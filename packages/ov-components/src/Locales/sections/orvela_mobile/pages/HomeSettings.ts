import type { Section } from "ov-components/Locales/Text";

export const HomeSettings = {
  title: { en_us: "Building Settings", fr_ca: "Paramètres du bâtiment", es_mx: "Configuración del edificio" },
  integrationsTitle: {
    en_us: "Connected Services",
    fr_ca: "Services connectés",
    es_mx: "Servicios conectados",
  },
  removeTemplate: {
    en_us: "Remove #{NAME}#",
    fr_ca: "Retirer #{NAME}#",
    es_mx: "Quitar #{NAME}#",
  },
  removeQuestion: {
    en_us: "#{NAME}# will no longer have access to this building. Remove it?",
    fr_ca: "#{NAME}# n'aura plus accès à ce bâtiment. Le retirer?",
    es_mx: "#{NAME}# ya no tendrá acceso a este edificio. ¿Quitarlo?",
  },
  remove: { en_us: "Remove", fr_ca: "Retirer", es_mx: "Quitar" },
} satisfies Section;
