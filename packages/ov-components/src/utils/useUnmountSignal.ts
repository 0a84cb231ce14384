import { useEffect, useState } from "react";

/**
 * A signal that is aborted when the component unmounts, so that its work can end. An unmount doesn't mean that the
 * user has left the page, since a lost connection also unmounts the page.
 */
export function useUnmountSignal(): AbortSignal {
  const [controller] = useState(() => new AbortController());
  useEffect(() => () => controller.abort(), [controller]);
  return controller.signal;
}
