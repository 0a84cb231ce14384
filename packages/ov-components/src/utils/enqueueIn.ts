/** Identifies a timer, so that it can be cancelled. */
export type EnqueueRef = unknown;

export interface TimerImplementation {
  enqueue(func: () => void, ms: number): EnqueueRef;
  cancel(ref: EnqueueRef): void;
}

/** The browser's own timers, which the app uses unless a native host replaces them. */
export const browserTimer = createBrowserTimer();

let implementation = browserTimer;

/** Runs `func` once, in a later task, after `ms` milliseconds. */
export function enqueueIn(func: () => void, ms: number): EnqueueRef {
  return implementation.enqueue(() => {
    try {
      func();
    } catch (error) {
      // Browsers hide the details of uncaught errors if the app was loaded from a file. Node has no `reportError`.
      if (!("reportError" in globalThis)) throw error;
      reportError(error);
    }
  }, ms);
}

/** Cancels a timer. Does nothing if the timer has already run or never existed. */
export function cancelEnqueued(ref: EnqueueRef) {
  implementation.cancel(ref);
}

/** Replaces the browser's timers, for a native host whose web view sleeps in the background. */
export function setImplementation(newImplementation: TimerImplementation) {
  implementation = newImplementation;
}

/**
 * Timers without a delay use a `MessageChannel`. Browsers delay nested `setTimeout` calls by 4 ms or more, which adds
 * up to seconds when a large building is parsed one device at a time.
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
      // biome-ignore lint/style/noRestrictedGlobals: all other modules use this module instead of `setTimeout`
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
