/** The catalogue: every icon of the app. */
export * from "./actions";
export * from "./arrows";
export * from "./climate";
export * from "./signals";
export * from "./time";
