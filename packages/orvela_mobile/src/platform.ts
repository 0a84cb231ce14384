import { Base } from "orvela_mobile/platforms/base";

/** The one road to whatever runs the page: a native host or a browser. */
export const PlatformInterface: Base = new Base();

// The native hosts call its setters and triggers by this name.
Object.assign(globalThis, { PlatformInterface });
