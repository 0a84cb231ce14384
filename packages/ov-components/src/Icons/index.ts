/** The catalogue: every icon of the app. */
export * from "./actions";
export * from "./arrows";
export * from "./batteries";
export * from "./buildings";
export * from "./climate";
export * from "./faces";
export type { Icon } from "./icon";
export { iconFromAPIName } from "./serverNames";
export * from "./settings";
export * from "./signals";
export * from "./signs";
export * from "./time";
export * from "./users";
