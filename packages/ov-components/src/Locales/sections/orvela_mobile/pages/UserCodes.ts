import type { Section } from "ov-components/Locales/Text";

export const UserCodes = {
  loadingUserCodes: {
    en_us: "Loading user codes...",
    fr_ca: "Chargement des codes d'utilisateur...",
    es_mx: "Cargando códigos de usuario...",
  },
  notLoaded: {
    en_us: "The user codes could not be loaded.",
    fr_ca: "Les codes d'utilisateur n'ont pas pu être chargés.",
    es_mx: "No se pudieron cargar los códigos de usuario.",
  },
} satisfies Section;
