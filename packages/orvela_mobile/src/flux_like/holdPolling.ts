import { watchForEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "./dispatch";

/**
 * Pauses location polling until the returned function is called. Further calls of that function have no effect. After a
 * log-out it has no effect either: the log-out has ended all pauses, and the next user may have started a new one.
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
