import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { createInFlightGuard } from "ov-components/utils/useInFlightGuard";
import { useState } from "react";

/**
 * Returns a function that runs an operation with a spinner over the whole screen. Calls during a running operation
 * are ignored.
 */
export function useRunOnce() {
  const [runOnce] = useState(createRunOnce);
  return runOnce;
}

/**
 * Returns a function that runs an operation with a spinner over the whole screen, and ignores calls until the
 * operation has ended. Components use `useRunOnce` instead.
 */
export function createRunOnce() {
  const startOnce = createInFlightGuard();
  return <Operation extends PromiseLike<unknown>>(operation: () => Operation, message?: string) => {
    const running = startOnce(operation);
    if (running) Dispatch("RUN_PROMISE_WITH_SPINNER", () => running, message);
    return running;
  };
}
