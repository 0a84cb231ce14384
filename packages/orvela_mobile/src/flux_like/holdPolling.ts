import { watchForEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "./dispatch";

/**
 * Keeps location polling off until the returned function is called. That counts once, and not after a
 * log-out, which has released every hold: a late release must not end one of the next user's.
 */
export function holdPolling(): () => void {
  const isRunOver = watchForEndOfRun();
  let isHolding = true;
  Dispatch("DISABLE_LOCATION_POLLING");
  return () => {
    if (!isHolding || isRunOver()) return;
    isHolding = false;
    Dispatch("ENABLE_LOCATION_POLLING");
  };
}
