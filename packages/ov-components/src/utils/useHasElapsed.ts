import { useEffect, useState } from "react";
import { limitWait } from "./limitWait";

/** Whether the component was mounted more than `ms` milliseconds ago. */
export function useHasElapsed(ms: number) {
  const [isPast, setIsPast] = useState(false);
  useEffect(() => limitWait(ms, () => setIsPast(true)), [ms]);
  return isPast;
}
