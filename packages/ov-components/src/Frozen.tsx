import { type ReactNode, useState } from "react";

/**
 * Keeps rendering its children with their old props while `isFrozen` is true, so that new data from the server doesn't
 * replace a value that the user is editing. The children can still change their own state.
 */
export function Frozen({ isFrozen, children }: { isFrozen: boolean; children: ReactNode }) {
  const [drawn, setDrawn] = useState(children);
  if (isFrozen) return drawn;
  if (drawn !== children) setDrawn(children);
  return children;
}
