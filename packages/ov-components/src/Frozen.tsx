import { type ReactNode, useState } from "react";

/**
 * Leaves its children as they were while `isFrozen`. They still draw their own changes, but nothing new from
 * outside reaches them, so that no refresh takes a value out of the user's hand.
 */
export function Frozen({ isFrozen, children }: { isFrozen: boolean; children: ReactNode }) {
  const [drawn, setDrawn] = useState(children);
  if (isFrozen) return drawn;
  if (drawn !== children) setDrawn(children);
  return children;
}
