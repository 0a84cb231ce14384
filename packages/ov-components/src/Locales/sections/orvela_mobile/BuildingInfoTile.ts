import type { Section } from "ov-components/Locales/Text";

export const BuildingInfoTile = {
  loadingBuildingTemplate: {
    en_us: "Loading '#{BUILDINGNAME}#'",
    fr_ca: "Chargement de « #{BUILDINGNAME}# »",
    es_mx: "Cargando «#{BUILDINGNAME}#»",
  },
} satisfies Section;
