const appVersion = "1.8.1";
const revision = import.meta.env?.VITE_REVISION ?? "00000000";
const builtAt = import.meta.env?.VITE_BUILT_AT ?? "0000000000";

/** The app's version, git revision and build time (ten digits from year to minute). */
export const fullVersion = [appVersion, revision, builtAt].join("-");

/** The version by which the service for error reports tells builds apart. */
export const errorReportRelease = [appVersion, revision].join("-");
