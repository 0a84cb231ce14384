import { type ReactNode, useState } from "react";

/**
 * While `isFrozen`, keeps rendering its children with their old props, so that no refresh changes a value that the
 * user is just editing. Changes of their own state still show.
 */
export function Frozen({ isFrozen, children }: { isFrozen: boolean; children: ReactNode }) {
  const [drawn, setDrawn] = useState(children);
  if (isFrozen) return drawn;
  if (drawn !== children) setDrawn(children);
  return children;
}
