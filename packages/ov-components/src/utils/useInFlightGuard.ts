import { useCallback, useRef } from "react";

/**
 * Starts an operation only when the one before has ended. A spinner keeps fingers off the button, but Enter and
 * the space bar still reach it.
 *
 *     const startOnce = useInFlightGuard();
 *     const sent = startOnce(() => form.save());
 */
export function useInFlightGuard() {
  const isInFlight = useRef(false);

  return useCallback(<Operation extends PromiseLike<unknown>>(start: () => Operation) => {
    if (isInFlight.current) return undefined;
    const release = () => {
      isInFlight.current = false;
    };
    const operation = start();
    isInFlight.current = true;
    operation.then(release, release);
    return operation;
  }, []);
}
