import { browserTimer, setImplementation } from "ov-components/utils/enqueueIn";

/** Shortens all timers of exactly `wait` milliseconds to 5 ms, for example the pause between two polls. */
export const shortenWaits = (wait: number) =>
  setImplementation({
    ...browserTimer,
    enqueue: (func, ms) => browserTimer.enqueue(func, ms === wait ? 5 : ms),
  });
