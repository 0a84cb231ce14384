import { useColors } from "ov-components/ColorsProvider";
import { Spinner } from "ov-components/Spinner";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface SpinnerOverlayProps {
  message?: string;
  /** The opacity of the background from 0 to 1. Even with 0 the page can't be touched. */
  backgroundAlpha?: number;
  /** Content above the overlay, which can be touched. */
  children?: ReactNode;
}

/**
 * Covers the screen, including dialogs and toasts, and blocks all touches. Doesn't block the phone's Back button, the
 * keyboard and screen readers. `PageFrame` and `MountOnBody` make the page beneath `inert`, so that keyboard and
 * screen readers can't reach it.
 */
export function SpinnerOverlay({ message, backgroundAlpha = 0.75, children }: SpinnerOverlayProps) {
  const { PRIMARY } = useColors();
  return (
    <div
      data-component-name="SpinnerOverlay"
      style={{ ...styles.layer, backgroundColor: `rgba(255, 255, 255, ${backgroundAlpha})` }}
    >
      <div style={styles.center}>
        <Spinner />
      </div>
      {message && (
        <div role="status" style={{ ...styles.message, color: PRIMARY }}>
          {message}
        </div>
      )}
      {children}
    </div>
  );
}

const SPINNER_SIZE = 128;
const LAYER = 99998;

const styles = prefixStyles({
  layer: { position: "fixed", top: 0, right: 0, bottom: 0, left: 0, zIndex: LAYER },
  center: {
    position: "absolute",
    top: "50%",
    left: "50%",
    width: SPINNER_SIZE,
    height: SPINNER_SIZE,
    margin: -SPINNER_SIZE / 2,
  },
  message: {
    position: "absolute",
    top: "calc(50% + 2.75em)",
    left: 0,
    right: 0,
    margin: "0 1em 1em",
    fontSize: "1.25em",
    textAlign: "center",
    textWrap: "balance",
    zIndex: LAYER + 1,
  },
});
