import { cancelEnqueued, type EnqueueRef, enqueueIn } from "ov-components/utils/enqueueIn";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect, useState } from "react";

/** Long enough for the last digit to be seen. */
const DONE_DELAY = 100;

interface PinValueOptions {
  length: number;
  onChangeValue?: (value: string) => void;
  onDone?: (value: string) => void;
}

/**
 * The digits entered so far. A complete value is handed over once, and not when it has changed again since. Who types
 * on before that starts the next value, where the owner asks for one.
 */
export function usePinValue(options: PinValueOptions) {
  const latest = useLatest(options);
  const [value, setValue] = useState("");
  const [operations] = useState(() => {
    // Several keys may be tapped between two drawings.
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
