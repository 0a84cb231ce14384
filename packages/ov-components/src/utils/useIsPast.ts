import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { useEffect, useState } from "react";

/** True once the component has been on the screen for so many milliseconds. */
export function useIsPast(ms: number) {
  const [isPast, setIsPast] = useState(false);
  useEffect(() => {
    const timer = enqueueIn(() => setIsPast(true), ms);
    return () => cancelEnqueued(timer);
  }, [ms]);
  return isPast;
}
