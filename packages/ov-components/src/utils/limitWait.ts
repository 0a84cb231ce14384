import { cancelEnqueued, type EnqueueRef, enqueueIn } from "./enqueueIn";

/** In milliseconds. If a timer is later than this, the phone has slept, and so has the work that it waits for. */
const MOST_DELAY = 2000;

/**
 * Calls `giveUp` after `ms` milliseconds, not counting the time that the phone sleeps. Returns a function that
 * cancels this.
 */
export function limitWait(ms: number, giveUp: () => void): () => void {
  let timer: EnqueueRef;
  const wait = () => {
    // `performance.now()` wouldn't do: on some phones it stops during sleep.
    const dueAt = Date.now() + ms;
    timer = enqueueIn(() => (Date.now() - dueAt > MOST_DELAY ? wait() : giveUp()), ms);
  };
  wait();
  return () => cancelEnqueued(timer);
}
