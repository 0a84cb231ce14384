import { watchForEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "./dispatch";

/**
 * Pauses location polling until the returned function is called. Only the first call of the returned function has an
 * effect, and none after a log-out, which ends all pauses.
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
