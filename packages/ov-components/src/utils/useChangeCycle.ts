import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { useLatest } from "ov-components/utils/useLatest";
import { useState } from "react";

interface ChangeCycleOptions {
  /** The edit ends after this many milliseconds without a change. */
  quietTime: number;
  onStart?: () => void;
  onEnd?: () => void;
}

/**
 * Groups quick taps and drags into one edit. Calls `onStart` with the first change, and `onEnd` when nothing has
 * changed for `quietTime`. `onEnd` is also called if the control has been unmounted by then, so that a change made
 * just before leaving the page isn't lost.
 */
export function useChangeCycle(options: ChangeCycleOptions) {
  const latestOptions = useLatest(options);
  const [cycle] = useState(() => createChangeCycle(() => latestOptions.current));
  return cycle;
}

function createChangeCycle(getOptions: () => ChangeCycleOptions) {
  let isOpen = false;
  let isHeld = false;

  const quiet = createRestartableTimer(() => {
    // Lets the edit go on while a finger is down. The finger's release starts the timer again.
    if (!isHeld) end();
  });

  function end() {
    isOpen = false;
    getOptions().onEnd?.();
  }

  function touch() {
    quiet.start(getOptions().quietTime);
    if (isOpen) return;
    isOpen = true;
    getOptions().onStart?.();
  }

  return {
    /** Call this whenever the user changes the value. */
    touch,
    /** Call this when a finger is pressed and held. */
    hold() {
      isHeld = true;
      touch();
    },
    release() {
      isHeld = false;
      touch();
    },
    /** Ends the edit at once, if there is one. */
    finish() {
      quiet.cancel();
      if (isOpen) end();
    },
  };
}
