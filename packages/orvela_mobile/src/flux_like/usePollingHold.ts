import { leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { useEffect, useState } from "react";
import { holdPolling } from "./holdPolling";

/**
 * Pauses location polling while the user edits something: from `take` until `release`, or until the component
 * unmounts. Both can be called repeatedly.
 */
export function usePollingHold() {
  const [hold] = useState(() => {
    let end: (() => void) | undefined;
    return {
      take() {
        end ??= holdPolling();
      },
      release() {
        end?.();
        end = undefined;
      },
    };
  });
  useEffect(() => () => leaveDrawingToEffect(hold.release), [hold]);
  return hold;
}

/** Pauses location polling while the component is mounted. */
export function usePollingPause() {
  const { take } = usePollingHold();
  useEffect(() => leaveDrawingToEffect(take), [take]);
}
