import { browserTimer, setImplementation } from "ov-components/utils/enqueueIn";

/** Lets the app wait only a moment wherever it would wait for exactly so many milliseconds, say between two polls. */
export const shortenWaits = (wait: number) =>
  setImplementation({
    ...browserTimer,
    enqueue: (func, ms) => browserTimer.enqueue(func, ms === wait ? 5 : ms),
  });
