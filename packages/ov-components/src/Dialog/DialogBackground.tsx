import { NoStyleButton } from "ov-components/NoStyleButton";
import { useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { type ComponentPropsWithoutRef, useEffect, useState } from "react";

interface DialogBackgroundProps extends Omit<ComponentPropsWithoutRef<"button">, "style"> {
  open: boolean;
  /** Called for a tap. Without this callback, the backdrop isn't a button. */
  onTap?: () => void;
  style?: StylesObject;
}

/** A backdrop that dims the whole screen. */
export function DialogBackground({ open, onTap, style, ...attributes }: DialogBackgroundProps) {
  const { tapTargetRefHandler } = useTappable({ onTap });
  const isDrawn = useIsDrawn();

  const backdropStyle = prefixStyles({
    ...styles.backdrop,
    opacity: open && isDrawn ? 0.5 : 0,
    ...(!open && styles.closed),
    ...style,
  });

  if (!onTap) {
    return <div {...(attributes as ComponentPropsWithoutRef<"div">)} style={backdropStyle} />;
  }
  return <NoStyleButton {...attributes} innerRef={tapTargetRefHandler} style={backdropStyle} />;
}

/** Returns false in the first frame, so that the backdrop is rendered transparent once and can then fade in. */
function useIsDrawn() {
  const [isDrawn, setIsDrawn] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setIsDrawn(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isDrawn;
}

const styles = prefixStyles({
  backdrop: {
    position: "fixed",
    top: 0,
    bottom: 0,
    left: 0,
    // Sets the width, since a button, unlike other elements, isn't stretched between `left` and `right`.
    width: "100%",
    zIndex: Theme.zIndexLayers.MODAL,
    background: Theme.DIMMING,
    transition: "opacity 250ms",
  },
  closed: { pointerEvents: "none" },
});
