import { useEffect, useState } from "react";

/**
 * Aborted when the component goes away, for work that ends with it. That doesn't say that the user has left: a message may
 * have taken the page's place. Components are mounted once, so the signal never starts again.
 */
export function useUnmountSignal(): AbortSignal {
  const [controller] = useState(() => new AbortController());
  useEffect(() => () => controller.abort(), [controller]);
  return controller.signal;
}
