import { leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { useLatest } from "ov-components/utils/useLatest";
import { useLayoutEffect } from "react";

/** Stands in for a step that is passed over: `onDrawn` leads on before anything is shown. */
export function Skip({ onDrawn }: { onDrawn: () => void }) {
  const latestOnDrawn = useLatest(onDrawn);
  useLayoutEffect(() => leaveDrawingToEffect(latestOnDrawn.current), [latestOnDrawn]);
  return null;
}
