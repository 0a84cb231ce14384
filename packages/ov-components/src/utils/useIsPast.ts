import { useEffect, useState } from "react";
import { limitWait } from "./limitWait";

/** True once the component has been on the screen for so many milliseconds. */
export function useIsPast(ms: number) {
  const [isPast, setIsPast] = useState(false);
  useEffect(() => limitWait(ms, () => setIsPast(true)), [ms]);
  return isPast;
}
