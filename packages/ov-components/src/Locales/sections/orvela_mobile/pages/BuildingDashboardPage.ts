import type { Section } from "ov-components/Locales/Text";

const myBuildings = { en_us: "My Buildings", fr_ca: "Mes bâtiments", es_mx: "Mis edificios" };

export const BuildingDashboardPage = {
  title: myBuildings,
  noDevicesTitle: myBuildings,
} satisfies Section;
