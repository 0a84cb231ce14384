import { GlobalStyleSheet } from "ov-components/GlobalStyleSheet";
import type { ReactNode } from "react";

const ID = "ov-components_Blink";
const sheet = `@keyframes ${ID} { 50% { opacity: 0; } }`;

interface BlinkProps {
  enabled?: boolean;
  /** How long the content is visible, and then equally long hidden, in milliseconds. */
  duration?: number;
  children?: ReactNode;
}

/** Makes its content blink without changing the layout. */
export function Blink({ enabled = true, duration = 400, children }: BlinkProps) {
  return (
    <span style={{ animation: enabled ? `${ID} ${2 * duration}ms steps(1) infinite` : undefined }}>
      <GlobalStyleSheet id={ID} sheet={sheet} />
      {children}
    </span>
  );
}
