import type { Section } from "ov-components/Locales/Text";

export const HomePage = {
  loadingBuilding: {
    en_us: "Loading building",
    fr_ca: "Chargement du bâtiment",
    es_mx: "Cargando el edificio",
  },
  noBuildings: {
    en_us: "There are no buildings in your account yet.",
    fr_ca: "Votre compte ne comporte encore aucun bâtiment.",
    es_mx: "Su cuenta aún no tiene edificios.",
  },
} satisfies Section;
