import { useEffect, useState } from "react";

/**
 * A signal that is aborted when the component unmounts, so that the component's pending operations can stop. An
 * unmount doesn't mean that the user has left the page, since a lost connection also unmounts the page.
 */
export function useUnmountSignal(): AbortSignal {
  const [controller] = useState(() => new AbortController());
  useEffect(() => () => controller.abort(), [controller]);
  return controller.signal;
}
