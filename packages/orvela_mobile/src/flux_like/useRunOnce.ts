import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { createInFlightGuard } from "ov-components/utils/useInFlightGuard";
import { useState } from "react";

/** Runs one operation at a time behind the spinner of the whole screen: a second tap or Enter starts nothing. */
export function useRunOnce() {
  const [runOnce] = useState(createRunOnce);
  return runOnce;
}

/** The same for what isn't a component. */
export function createRunOnce() {
  const startOnce = createInFlightGuard();
  return <Operation extends PromiseLike<unknown>>(operation: () => Operation, message?: string) => {
    const running = startOnce(operation);
    if (running) Dispatch("RUN_PROMISE_WITH_SPINNER", () => running, message);
    return running;
  };
}
