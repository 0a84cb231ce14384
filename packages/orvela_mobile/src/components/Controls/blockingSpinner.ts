import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { BusyCallbacks } from "./ControlProps";

/** Covers the whole screen, where a page has no spinner of its own. */
export const blockingSpinner: BusyCallbacks = {
  showSpinner: (text) => Dispatch("SHOW_SPINNER", text),
  hideSpinner: () => Dispatch("HIDE_SPINNER"),
};
