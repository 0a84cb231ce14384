import { cancelEnqueued, type EnqueueRef, enqueueIn } from "ov-components/utils/enqueueIn";

/**
 * Calls `func` at once, then at most every `ms` milliseconds. Of the calls during a pause only the latest is made,
 * when the pause ends or `flush` is called.
 */
export function throttle<Args extends unknown[]>(func: (...args: Args) => void, ms: number) {
  let pause: { timer: EnqueueRef; latest?: Args } | undefined;

  function run(args: Args) {
    pause = { timer: enqueueIn(endPause, ms) };
    func(...args);
  }

  function endPause() {
    const latest = pause?.latest;
    pause = undefined;
    if (latest) run(latest);
  }

  function throttled(...args: Args) {
    if (pause) pause.latest = args;
    else run(args);
  }

  throttled.cancel = () => {
    if (pause) cancelEnqueued(pause.timer);
    pause = undefined;
  };

  throttled.flush = () => {
    const latest = pause?.latest;
    throttled.cancel();
    if (latest) func(...latest);
  };

  return throttled;
}
