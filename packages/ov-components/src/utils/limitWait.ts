import { cancelEnqueued, type EnqueueRef, enqueueIn } from "./enqueueIn";

/**
 * In milliseconds. A timer that runs later than this was delayed by the phone's sleep, during which the awaited work
 * didn't go on either.
 */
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
