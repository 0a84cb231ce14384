import { useState } from "react";

/**
 * Starts an operation only when the one before has ended. A spinner keeps fingers off the button, but Enter and
 * the space bar still reach it.
 *
 *     const startOnce = useInFlightGuard();
 *     const sent = startOnce(() => form.save());
 */
export function useInFlightGuard() {
  const [startOnce] = useState(createInFlightGuard);
  return startOnce;
}

/** The same for what isn't a component. */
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
