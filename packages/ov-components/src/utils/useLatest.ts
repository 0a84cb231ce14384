import { useLayoutEffect, useRef } from "react";

/** A ref to the value of the latest rendering, for listeners that were created in an earlier rendering. */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
