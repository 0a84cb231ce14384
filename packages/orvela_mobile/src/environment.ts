// Imports with the file extension, since Vite's configuration loads this file too and Vite would otherwise print a
// warning.
import { buildSettings } from "./build_settings.ts";

/** Tells the edition, brand, deploy target and default server of this build. */
export const Environment = {
  PRODUCTION_HOST: buildSettings.productionHost,

  isCommercial: () => buildSettings.edition === "commercial",
  isMarlekCommercial: () => Environment.isCommercial() && buildSettings.brand !== "quorvale",
  isQuorvCommercial: () => Environment.isCommercial() && buildSettings.brand === "quorvale",
  isProductionDeployTarget: () => buildSettings.deployTarget === "production",

  isTestRunner: () => import.meta.env?.MODE === "test" || Environment.isTestHarness(),
  isTestHarness: () => "__vitest_worker__" in globalThis,

  /**
   * Returns the address of the API server: the local server during `npm start`, the production server in native apps,
   * and otherwise the server that belongs to the web site from which the page was loaded.
   */
  defaultHostForEnvironment(): string {
    const { developmentHost, webHosts } = buildSettings;
    return developmentHost ?? webHosts[globalThis.location?.hostname] ?? Environment.PRODUCTION_HOST;
  },
};
