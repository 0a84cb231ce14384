import { cancelEnqueued, type EnqueueRef, enqueueIn } from "./enqueueIn";

/** In milliseconds. A timer that is later than this was due while the phone slept, and so did what it waits for. */
const MOST_DELAY = 2000;

/** Calls `giveUp` after so many milliseconds without sleep, unless the function that it returns ends the wait before. */
export function limitWait(ms: number, giveUp: () => void): () => void {
  let timer: EnqueueRef;
  const wait = () => {
    // Not by `performance.now()`: that clock may stand still while the phone sleeps.
    const dueAt = Date.now() + ms;
    timer = enqueueIn(() => (Date.now() - dueAt > MOST_DELAY ? wait() : giveUp()), ms);
  };
  wait();
  return () => cancelEnqueued(timer);
}
