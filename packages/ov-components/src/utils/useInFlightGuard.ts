import { useState } from "react";

/**
 * Returns a function that starts an operation only if the previous one has ended. This is needed even if a spinner
 * covers the button, since Enter and the space bar still reach the button.
 *
 *     const startOnce = useInFlightGuard();
 *     const sent = startOnce(() => form.save());
 */
export function useInFlightGuard() {
  const [startOnce] = useState(createInFlightGuard);
  return startOnce;
}

/**
 * Returns a function that starts an operation only if the previous one has ended. Components use `useInFlightGuard`
 * instead.
 */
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
