import { browserTimer, setImplementation } from "ov-components/utils/enqueueIn";

/** Shortens all timers of exactly `wait` milliseconds to a moment, such as the pause between two polls. */
export const shortenWaits = (wait: number) =>
  setImplementation({
    ...browserTimer,
    enqueue: (func, ms) => browserTimer.enqueue(func, ms === wait ? 5 : ms),
  });
