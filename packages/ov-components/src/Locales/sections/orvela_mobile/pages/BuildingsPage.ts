import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const BuildingsPage = {
  title: commonTexts.buildingConfiguration,
  newBuilding: { en_us: "New Building", fr_ca: "Nouveau bâtiment", es_mx: "Nuevo edificio" },
} satisfies Section;
