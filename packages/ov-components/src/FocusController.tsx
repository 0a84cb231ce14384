import { useLatest } from "ov-components/utils/useLatest";
import { type ReactNode, type RefCallback, useEffect, useState } from "react";

interface FocusControllerProps {
  focused: boolean;
  /** The focus went elsewhere while it should have been held. */
  onFocusExited: () => void;
  /** `captureTargetRef` is the reference for the element that gets the focus. */
  children: (props: { captureTargetRef: RefCallback<HTMLElement> }) => ReactNode;
}

/** Gives the focus to an element for as long as it is `focused`, then back to what had it before. Confines nothing. */
export function FocusController({ focused, onFocusExited, children }: FocusControllerProps) {
  const [target, captureTargetRef] = useState<HTMLElement | null>(null);
  const latestOnFocusExited = useLatest(onFocusExited);

  // No layout effect: the view library puts the focus back to where it was before its changes.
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
