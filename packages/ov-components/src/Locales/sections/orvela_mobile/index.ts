// One line for each section, a file of its own beside this one. Sections that belong together lie in a folder.
export * as controls from "ov-components/Locales/sections/orvela_mobile/controls";
export * as details from "ov-components/Locales/sections/orvela_mobile/details";
export * as dialogs from "ov-components/Locales/sections/orvela_mobile/dialogs";
export * as models from "ov-components/Locales/sections/orvela_mobile/models";
export * as pages from "ov-components/Locales/sections/orvela_mobile/pages";
export * as Toolbar from "ov-components/Locales/sections/orvela_mobile/Toolbar";
export * as utils from "ov-components/Locales/sections/orvela_mobile/utils";
export { AppBarButtons } from "./AppBarButtons";
export { BuildingInfoTile } from "./BuildingInfoTile";
export { MainMenuWithoutColor } from "./MainMenuWithoutColor";
export { NoDevicesPageCommercial } from "./NoDevicesPageCommercial";
export { UserAgent } from "./UserAgent";
export { VantorDemoBanner } from "./VantorDemoBanner";
export { VantorDemoMessage } from "./VantorDemoMessage";
export { VantorOccupancyModeExtra } from "./VantorOccupancyModeExtra";
export { VantorWelcomePageBrandLogo } from "./VantorWelcomePageBrandLogo";
export { validatable } from "./validatable";
