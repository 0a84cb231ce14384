/**
 * The settings that differ between builds of the app. If `Environment` has a function for a setting, use that
 * function.
 */
export interface BuildSettings {
  /** Whether the app is for businesses or for homes. */
  edition: "commercial" | "residential";
  /** The brand of a commercial build, or undefined for the default brand. */
  brand: "quorvale" | undefined;
  /** "production" for builds that are published in app stores. */
  deployTarget: "production" | undefined;
  /** Base address of the production API server. */
  productionHost: string;
  /** The address of the local server during `npm start`. Undefined in builds. */
  developmentHost: string | undefined;
  /** The service's public web site. */
  publicWebSite: string;
  /**
   * The address (DSN) of the project in Sentry, or in a compatible service, that receives the error reports of
   * published builds. If it is undefined, no reports are sent.
   */
  errorReportAddress: string | undefined;
  /** The host names of the service's mobile web sites, each with the address of its API server. */
  webHosts: Record<string, string>;
  /**
   * The servers between which developers can switch the app: those of the service and those on developers' machines.
   */
  hostChoices: { label: string; value: string }[];
  /** When entered as an activation code, opens the dialog in which developers choose the server. */
  hostChooserCode: string;
  /** When entered as an activation code, shows the full version number of the app. */
  versionCode: string;
  /** Codes that users enter in the app's settings to switch a developer setting. An empty string disables the code. */
  supportCodes: {
    fastPolling: string;
    showPolling: string;
    eventStreaming: string;
    debugStreaming: string;
    drawUpdates: string;
    debugVideo: string;
    multiVideo: string;
    remoteDebugging: string;
  };
  /** Contact data of the support. The support page leaves out what is missing. */
  support: { telephone?: string; email?: string; helpUrl?: string; termsUrl?: string };
  /** The access point that a Zephlin device opens for its Wi-Fi set-up. */
  zephlinAccessPoint: { ssidPrefix: string; password: string };
  /** Constants for the encrypted commands with which the app sets up a KV508 thermostat. */
  kv508: {
    /** Six digits that are appended to the key on the thermostat's screen. Both together encrypt the commands. */
    sessionKeyPad: string;
    /** Five characters with which the thermostat reports that the user has entered the right key. */
    acceptedHandshake: string;
  };
}

const productionHost = "https://api.orvela.example";
const qaHost = "https://api.qa.orvela.example";
const qa2Host = "https://api.qa2.orvela.example";
const demoHost = "https://api.demo.orvela.example";
const labHost = "https://api.lab.orvela.example";
const DEVELOPMENT_PORT = 3000;

/** The settings of this build. Tests may write to it, for example to switch the edition. */
export const buildSettings: BuildSettings = {
  edition: import.meta.env?.VITE_EDITION ?? "commercial",
  brand: undefined,
  deployTarget: import.meta.env?.VITE_DEPLOY_TARGET,
  productionHost,
  developmentHost: import.meta.env?.VITE_SERVER_HOST,
  publicWebSite: "https://www.orvela.example",
  errorReportAddress: undefined,
  webHosts: {
    "mobile.orvela.example": productionHost,
    "mobile.commercial.orvela.example": productionHost,
    "mobile.qa.orvela.example": qaHost,
    "mobile.commercial.qa.orvela.example": qaHost,
    "mobile.qa.marlek.example": qaHost,
    "mobile.qa2.orvela.example": qa2Host,
    "mobile.demo.orvela.example": demoHost,
    "mobile.lab.orvela.example": labHost,
  },
  hostChoices: [
    { label: "Production", value: productionHost },
    { label: "Demo", value: demoHost },
    { label: "QA", value: qaHost },
    { label: "QA2", value: qa2Host },
    { label: "Lab", value: labHost },
    { label: `localhost:${DEVELOPMENT_PORT}`, value: `http://localhost:${DEVELOPMENT_PORT}` },
    { label: "orvela.test", value: "https://orvela.test" },
    { label: `dev1.orvela.test:${DEVELOPMENT_PORT}`, value: `http://dev1.orvela.test:${DEVELOPMENT_PORT}` },
    { label: "dev2.orvela.test", value: `http://dev2.orvela.test:${DEVELOPMENT_PORT}` },
    { label: "dev3.orvela.test", value: "https://dev3.orvela.test" },
  ],
  hostChooserCode: "6048",
  versionCode: "46152830",
  supportCodes: {
    fastPolling: "",
    showPolling: "",
    eventStreaming: "",
    debugStreaming: "",
    drawUpdates: "",
    debugVideo: "",
    multiVideo: "",
    remoteDebugging: "",
  },
  support: {},
  zephlinAccessPoint: { ssidPrefix: "ZentriOS Web Setup", password: "lumenoak" },
  // Placeholders. The real values must be requested from the thermostat's manufacturer.
  kv508: { sessionKeyPad: "000000", acceptedHandshake: "VALID" },
};
