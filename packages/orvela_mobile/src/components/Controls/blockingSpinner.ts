import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { BusyCallbacks } from "./ControlProps";

/** Shows a spinner over the whole screen, for pages that have no spinner of their own. */
export const blockingSpinner: BusyCallbacks = {
  showSpinner: (text) => Dispatch("SHOW_SPINNER", text),
  hideSpinner: () => Dispatch("HIDE_SPINNER"),
};
