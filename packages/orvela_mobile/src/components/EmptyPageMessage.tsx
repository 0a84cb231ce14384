import { Theme } from "ov-components/Theme";
import type { ReactNode } from "react";

/** A message that replaces an empty list. */
export function EmptyPageMessage({ children }: { children: ReactNode }) {
  return (
    <p style={{ margin: 0, padding: `3em ${Theme.Padding.CONTENT}px`, textAlign: "center" }}>{children}</p>
  );
}
