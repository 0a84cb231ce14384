import { cancelEnqueued, type EnqueueRef, enqueueIn } from "ov-components/utils/enqueueIn";

/** A timer that calls `run` once. If the timer is started again before that, the delay begins anew. */
export function createRestartableTimer<Args extends unknown[]>(run: (...args: Args) => void) {
  let pending: EnqueueRef | undefined;

  const cancel = () => {
    if (pending !== undefined) cancelEnqueued(pending);
    pending = undefined;
  };
  const start = (delay: number, ...args: Args) => {
    cancel();
    pending = enqueueIn(() => {
      pending = undefined;
      run(...args);
    }, delay);
  };
  return { start, cancel };
}
