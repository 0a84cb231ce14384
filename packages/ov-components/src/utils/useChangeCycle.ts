import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { useLatest } from "ov-components/utils/useLatest";
import { useState } from "react";

interface ChangeCycleOptions {
  /** How long nothing must have happened before the edit counts as over, in milliseconds. */
  quietTime: number;
  onStart?: () => void;
  onEnd?: () => void;
}

/**
 * Joins quick taps and drags into one edit: `onStart` comes with the first of them, `onEnd` once the user has
 * let go for a while. An edit that is under way still ends when the control is gone, or a change made just
 * before leaving the page would be lost.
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
    // The release is yet to come and starts the wait again.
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
    /** Something was changed or opened. */
    touch,
    /** A finger went down and stays. */
    hold() {
      isHeld = true;
      touch();
    },
    release() {
      isHeld = false;
      touch();
    },
    /** Ends an edit that is under way without the wait. */
    finish() {
      quiet.cancel();
      if (isOpen) end();
    },
  };
}
