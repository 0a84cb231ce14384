// With the file extension, because Vite's configuration imports this file too.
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

  /** The API server of the web site that this page was loaded from, or the production server in native apps. */
  defaultHostForEnvironment(): string {
    const { developmentHost, webHosts } = buildSettings;
    return developmentHost ?? webHosts[globalThis.location?.hostname] ?? Environment.PRODUCTION_HOST;
  },
};
