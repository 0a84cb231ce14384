import { cancelEnqueued, type EnqueueRef, enqueueIn } from "ov-components/utils/enqueueIn";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect, useState } from "react";

/** How long after the last digit `onDone` is called, in milliseconds. The user can then still see this digit. */
const DONE_DELAY = 100;

interface PinValueOptions {
  length: number;
  onChangeValue?: (value: string) => void;
  onDone?: (value: string) => void;
}

/**
 * The state of the entered digits. `onDone` is called once for a complete value, shortly after the last digit, unless
 * that digit is deleted before. If another digit is entered during this delay, `onDone` is called at once. The new
 * digit then starts the next value, provided that `onDone` has called `reset`.
 */
export function usePinValue(options: PinValueOptions) {
  const latest = useLatest(options);
  const [value, setValue] = useState("");
  const [operations] = useState(() => {
    // The entered digits are also kept outside of the React state, since several keys may be tapped between two
    // renders.
    let current = "";
    let done: EnqueueRef;

    function set(newValue: string) {
      cancelHandOver();
      current = newValue;
      setValue(newValue);
    }

    function change(newValue: string) {
      set(newValue);
      if (newValue.length === latest.current.length) {
        done = enqueueIn(handOver, DONE_DELAY);
      }
      latest.current.onChangeValue?.(newValue);
    }

    function handOver() {
      if (done === undefined) return;
      cancelHandOver();
      latest.current.onDone?.(current);
    }

    function cancelHandOver() {
      cancelEnqueued(done);
      done = undefined;
    }

    return {
      addDigit(digit: string) {
        handOver();
        if (current.length < latest.current.length) change(current + digit);
      },
      removeDigit() {
        if (current) change(current.slice(0, -1));
      },
      reset: () => set(""),
      dispose: cancelHandOver,
    };
  });
  useEffect(() => operations.dispose, [operations]);

  return { value, ...operations };
}
