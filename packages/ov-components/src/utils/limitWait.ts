import { cancelEnqueued, type EnqueueRef, enqueueIn } from "./enqueueIn";

/** In milliseconds. A timer that is later than this was due while the phone slept, and what it waits for slept too. */
const MOST_DELAY = 2000;

/** Gives up after so many milliseconds, none of them asleep. The function that it returns ends the wait. */
export function limitWait(ms: number, giveUp: () => void): () => void {
  let timer: EnqueueRef;
  const wait = () => {
    const dueAt = Date.now() + ms;
    timer = enqueueIn(() => (Date.now() - dueAt > MOST_DELAY ? wait() : giveUp()), ms);
  };
  wait();
  return () => cancelEnqueued(timer);
}
