/** The catalogue: every icon of the app. */
export * from "./first";
export type { Icon } from "./icon";
export * from "./keypad";
export * from "./lateIcons";
export { iconFromAPIName } from "./serverNames";
export * from "./signals";
export * from "./users";
