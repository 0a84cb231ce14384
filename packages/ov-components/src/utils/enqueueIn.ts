/** A deferred run, as the timer in force knows it. */
export type EnqueueRef = unknown;

export interface TimerImplementation {
  enqueue(func: () => void, ms: number): EnqueueRef;
  cancel(ref: EnqueueRef): void;
}

/** The page's own timer. */
export const browserTimer = createBrowserTimer();

let implementation = browserTimer;

/** Runs `func` once, in a later task, after `ms` milliseconds. */
export function enqueueIn(func: () => void, ms: number): EnqueueRef {
  return implementation.enqueue(() => func(), ms);
}

/** Does nothing for a run that is over or was never enqueued. */
export function cancelEnqueued(ref: EnqueueRef) {
  implementation.cancel(ref);
}

/** Lets a host whose web view sleeps in the background bring a timer of its own. */
export function setImplementation(newImplementation: TimerImplementation) {
  implementation = newImplementation;
}

/**
 * Browsers hold nested short timers back by 4 ms or more, which adds up to seconds where a large building
 * is parsed one member per turn. Messages come at once and still leave the current task first.
 */
function createBrowserTimer(): TimerImplementation {
  const waiting = new Map<number, () => void>();
  const channel = new MessageChannel();
  let lastMessage = 0;

  channel.port1.onmessage = ({ data: message }: MessageEvent<number>) => {
    const func = waiting.get(message);
    waiting.delete(message);
    func?.();
  };

  return {
    enqueue(func, ms) {
      // biome-ignore lint/style/noRestrictedGlobals: the one plain timer that everything deferred goes through
      if (ms > 1) return setTimeout(func, ms);
      const message = ++lastMessage;
      waiting.set(message, func);
      channel.port2.postMessage(message);
      return { message };
    },
    cancel(ref) {
      if (isMessageRef(ref)) waiting.delete(ref.message);
      else clearTimeout(ref as number);
    },
  };
}

function isMessageRef(ref: EnqueueRef): ref is { message: number } {
  return typeof ref === "object" && ref !== null && "message" in ref;
}
