import { useLatest } from "ov-components/utils/useLatest";
import { type ReactNode, type RefCallback, useEffect, useState } from "react";

interface FocusControllerProps {
  focused: boolean;
  /** Called when another element gets the focus while `focused` is true. */
  onFocusExited: () => void;
  /** `captureTargetRef` is the `ref` for the element that gets the focus. */
  children: (props: { captureTargetRef: RefCallback<HTMLElement> }) => ReactNode;
}

/**
 * Focuses an element while `focused` is true, and returns the focus afterwards. The user can still move the focus
 * elsewhere.
 */
export function FocusController({ focused, onFocusExited, children }: FocusControllerProps) {
  const [target, captureTargetRef] = useState<HTMLElement | null>(null);
  const latestOnFocusExited = useLatest(onFocusExited);

  // Moves the focus in an effect and not in a layout effect, since React would undo a change of the focus in the
  // cleanup of a layout effect.
  useEffect(() => {
    if (!target || !focused) return;
    const previous = document.activeElement as HTMLElement | null;
    target.focus();

    const handleFocus = (event: FocusEvent) => {
      if (!target.contains(event.target as Node)) latestOnFocusExited.current();
    };
    window.addEventListener("focusin", handleFocus);
    return () => {
      window.removeEventListener("focusin", handleFocus);
      previous?.focus();
    };
  }, [target, focused, latestOnFocusExited]);

  return children({ captureTargetRef });
}
