import { getTextLocale } from "./locale";

/** Sets a label off from what follows it: French has a blank before the colon. */
export const addColon = (label: string) => (getTextLocale() === "fr_ca" ? `${label}\u00a0:` : `${label}:`);
