import { leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { useLatest } from "ov-components/utils/useLatest";
import { useLayoutEffect } from "react";

/** Replaces a step that is skipped. `onDrawn` must open the next step and is called before anything is visible. */
export function Skip({ onDrawn }: { onDrawn: () => void }) {
  const latestOnDrawn = useLatest(onDrawn);
  useLayoutEffect(() => leaveDrawingToEffect(latestOnDrawn.current), [latestOnDrawn]);
  return null;
}
