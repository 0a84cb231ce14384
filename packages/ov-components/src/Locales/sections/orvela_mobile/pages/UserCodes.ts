import type { Section } from "ov-components/Locales/Text";

export const UserCodes = {
  loadingUserCodes: {
    en_us: "Loading user codes...",
    fr_ca: "Chargement des codes d'utilisateur...",
    es_mx: "Cargando códigos de usuario...",
  },
} satisfies Section;
