import { getTextLocale } from "./locale";

/** Adds a colon to a label, in French with a space before the colon. */
export const addColon = (label: string) => (getTextLocale() === "fr_ca" ? `${label}\u00a0:` : `${label}:`);
