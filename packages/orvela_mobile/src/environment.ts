// With its extension, since the configuration of Vite imports this file too.
import { buildSettings } from "./build_settings.ts";

/** The edition, brand, deploy target and default server of this build. */
export const Environment = {
  PRODUCTION_HOST: buildSettings.productionHost,

  isCommercial: () => buildSettings.edition === "commercial",
  isMarlekCommercial: () => Environment.isCommercial() && buildSettings.brand !== "quorvale",
  isQuorvCommercial: () => Environment.isCommercial() && buildSettings.brand === "quorvale",
  isProductionDeployTarget: () => buildSettings.deployTarget === "production",

  isTestRunner: () => import.meta.env?.MODE === "test" || Environment.isTestHarness(),
  isTestHarness: () => "__vitest_worker__" in globalThis,

  /** The server behind the web site that this page comes from; production for pages of the native apps. */
  defaultHostForEnvironment(): string {
    const { developmentHost, webHosts } = buildSettings;
    return developmentHost ?? webHosts[globalThis.location?.hostname] ?? Environment.PRODUCTION_HOST;
  },
};
