import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface FadeProps {
  visible?: boolean;
  /** How long the content takes to fade in or out, in milliseconds. */
  duration?: number;
  style?: StylesObject;
  children?: ReactNode;
}

/** Fades its content in and out. Hidden content can't be tapped or focused. */
export function Fade({ visible = true, duration = 250, style, children }: FadeProps) {
  return (
    <div
      style={prefixStyles({
        opacity: visible ? 1 : 0,
        visibility: visible ? "visible" : "hidden",
        transition: `opacity ${duration}ms ease-in-out, visibility ${duration}ms`,
        ...style,
      })}
    >
      {children}
    </div>
  );
}
