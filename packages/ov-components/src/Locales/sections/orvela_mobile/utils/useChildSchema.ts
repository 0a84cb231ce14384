import type { Section } from "ov-components/Locales/Text";

export const useChildSchema = {
  device: {
    en_us: "No new device can be connected to this building.",
    fr_ca: "Aucun nouvel appareil ne peut être connecté à ce bâtiment.",
    es_mx: "No se puede conectar ningún dispositivo nuevo a este edificio.",
  },
  group: {
    en_us: "No group can be created in this building.",
    fr_ca: "Aucun groupe ne peut être créé dans ce bâtiment.",
    es_mx: "No se puede crear ningún grupo en este edificio.",
  },
} satisfies Section;
