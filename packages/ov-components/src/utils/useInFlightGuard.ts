import { useState } from "react";

/**
 * Returns a function that starts an operation only if the previous one has ended. A spinner covers the button, but
 * Enter and the space bar still reach it.
 *
 *     const startOnce = useInFlightGuard();
 *     const sent = startOnce(() => form.save());
 */
export function useInFlightGuard() {
  const [startOnce] = useState(createInFlightGuard);
  return startOnce;
}

/** The same outside of components. */
export function createInFlightGuard() {
  let isInFlight = false;
  const release = () => {
    isInFlight = false;
  };

  return <Operation extends PromiseLike<unknown>>(start: () => Operation) => {
    if (isInFlight) return undefined;
    const operation = start();
    isInFlight = true;
    operation.then(release, release);
    return operation;
  };
}
