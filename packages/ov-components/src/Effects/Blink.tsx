import { GlobalStyleSheet } from "ov-components/GlobalStyleSheet";
import type { ReactNode } from "react";

const ID = "ov-components_Blink";
const sheet = `@keyframes ${ID} { 50% { opacity: 0; } }`;

interface BlinkProps {
  enabled?: boolean;
  /** In milliseconds: as long as the content is seen each time, and then unseen. */
  duration?: number;
  children?: ReactNode;
}

/** Shows its content and hides it in turn. It keeps its place. */
export function Blink({ enabled = true, duration = 400, children }: BlinkProps) {
  return (
    <span style={{ animation: enabled ? `${ID} ${2 * duration}ms steps(1) infinite` : undefined }}>
      <GlobalStyleSheet id={ID} sheet={sheet} />
      {children}
    </span>
  );
}
