const appVersion = "1.8.1";
const revision = import.meta.env?.VITE_REVISION ?? "00000000";
const builtAt = import.meta.env?.VITE_BUILT_AT ?? "0000000000";

/** App version, source revision and build time (year to minute, ten digits). */
export const fullVersion = [appVersion, revision, builtAt].join("-");
