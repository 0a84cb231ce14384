import { cancelEnqueued, type EnqueueRef, enqueueIn } from "./enqueueIn";

/** A timer that is more than this many milliseconds late was delayed by the phone's sleep. The wait then restarts. */
const MOST_DELAY = 2000;

/**
 * Calls `giveUp` after `ms` milliseconds, not counting the time that the phone sleeps. Returns a function that
 * cancels the wait.
 */
export function limitWait(ms: number, giveUp: () => void): () => void {
  let timer: EnqueueRef;
  const wait = () => {
    // Uses the phone's clock, since `performance.now()` stops on some phones while they sleep.
    const dueAt = Date.now() + ms;
    timer = enqueueIn(() => (Date.now() - dueAt > MOST_DELAY ? wait() : giveUp()), ms);
  };
  wait();
  return () => cancelEnqueued(timer);
}
