import { useEffect, useState } from "react";

/**
 * Aborted when the component goes away: whatever comes later must not act for a page that the user has left.
 * Components are mounted once, so the signal never starts again.
 */
export function useUnmountSignal(): AbortSignal {
  const [controller] = useState(() => new AbortController());
  useEffect(() => () => controller.abort(), [controller]);
  return controller.signal;
}
