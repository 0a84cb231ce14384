import { leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { useEffect, useState } from "react";
import { holdPolling } from "./holdPolling";

/**
 * For what a user changes over some time: location polling is off from `take` to `release`, and at the latest
 * until the component goes away. Calling either twice does no harm.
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

/** Location polling is off for as long as the component is there. */
export function usePollingPause() {
  const { take } = usePollingHold();
  useEffect(() => leaveDrawingToEffect(take), [take]);
}
