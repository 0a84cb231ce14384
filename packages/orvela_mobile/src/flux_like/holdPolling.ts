import { watchForEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "./dispatch";

/**
 * Pauses location polling until the returned function is called. Further calls have no effect, nor does a call after
 * a log-out, which has ended all pauses: it must not end one of the next user.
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
