/** Everything that distinguishes one build of the app from another. Read it through `environment` where that has a word for it. */
export interface BuildSettings {
  /** Which product line is built. */
  edition: "commercial" | "residential";
  /** Maker brand of a commercial build; unset for the first brand. */
  brand: "quorvale" | undefined;
  /** "production" for builds that go to the stores. */
  deployTarget: "production" | undefined;
  /** Base address of the production API server. */
  productionHost: string;
  /** The local server of `npm start`; unset in every build. */
  developmentHost: string | undefined;
  /** What the service tells about itself on the web. */
  publicWebSite: string;
  /** Mobile web sites of the service, each with the API server behind it. */
  webHosts: Record<string, string>;
  /** What the server chooser offers: the service's own servers, then those on developers' machines. */
  hostChoices: { label: string; value: string }[];
  /** Typed on the activation pad, opens the server chooser. */
  hostChooserCode: string;
  /** Typed on the activation pad, shows the full version. */
  versionCode: string;
  /** Switches a developer setting each; an empty text turns the code off. */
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
  /** Ways to reach support; a missing one is left out of the support page. */
  support: { telephone?: string; email?: string; helpUrl?: string; termsUrl?: string };
  /** Access point that a Zephlin device opens for its Wi-Fi set-up. */
  zephlinAccessPoint: { ssidPrefix: string; password: string };
  /** Fixed parts of the talk with a KV508 thermostat on its own access point. */
  kv508: {
    /** Six digits that complete the user key to the session key. */
    sessionKeyPad: string;
    /** Five characters by which the thermostat reports an accepted key. */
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
  deployTarget: undefined,
  productionHost,
  developmentHost: import.meta.env?.VITE_SERVER_HOST,
  publicWebSite: "https://www.orvela.example",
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
  // Placeholders: the thermostat's maker hands out the real values.
  kv508: { sessionKeyPad: "000000", acceptedHandshake: "VALID" },
};
