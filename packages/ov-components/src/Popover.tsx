import { BackButtonResponder } from "ov-components/BackButtonResponder";
import { FocusController } from "ov-components/FocusController";
import { MountOnBody } from "ov-components/MountOnBody";
import { Theme } from "ov-components/Theme";
import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { useLatest } from "ov-components/utils/useLatest";
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from "react";

/** The height of the popover's arrow in pixels. The width is twice the height. */
const ARROW_SIZE = 6;
const ANIMATION_DURATION = 200;

interface PopoverProps {
  open: boolean;
  /** Called when the user taps elsewhere, presses Back or moves the focus away. */
  onRequestClose: () => void;
  /** The content with its own background. It is rendered in a separate React root, so contexts of the parent don't apply. */
  children: ReactNode;
  /**
   * The corner of the panel where the arrow is. With "topLeft" the panel is below the target element and aligned with
   * its left edge.
   */
  arrowPosition: "topLeft" | "topRight" | "bottomLeft" | "bottomRight";
  /** Returns the position of the target element, or null if it doesn't exist. */
  getTargetRect: () => DOMRect | null;
  arrowBackgroundColor?: string;
}

/** A panel with an arrow that points to a target element. */
export function Popover(props: PopoverProps) {
  const { open, onRequestClose, children, arrowPosition, arrowBackgroundColor = "white" } = props;
  const targetRect = useTargetRect(props);
  const isContentShown = useIsContentShown(open);
  const panel = useRef<HTMLDivElement>(null);
  if (!targetRect) return null;

  const place = getPlace(arrowPosition, targetRect);
  return (
    <MountOnBody>
      <FocusController focused={open} onFocusExited={onRequestClose}>
        {({ captureTargetRef }) => (
          // biome-ignore lint/a11y/useKeyWithClickEvents: Escape closes the popover too
          // biome-ignore lint/a11y/noStaticElementInteractions: this element only covers the page
          <div
            style={prefixStyles({ ...styles.layer, ...place.layer, pointerEvents: open ? "auto" : "none" })}
            onClick={({ target }) => {
              if (!panel.current?.contains(target as Node)) onRequestClose();
            }}
          >
            {open && (
              <BackButtonResponder
                coversPage
                onPressed={() => {
                  onRequestClose();
                  return { handled: true };
                }}
              />
            )}
            <div
              ref={panel}
              data-component-name="Popover"
              data-component-prop-open={open}
              style={prefixStyles({
                ...styles.panel,
                ...place.panel,
                ...(open ? styles.open : styles.closed),
              })}
            >
              <div style={prefixStyles({ ...styles.arrow, ...place.arrow, color: arrowBackgroundColor })} />
              {isContentShown && (
                <div ref={captureTargetRef} tabIndex={-1} style={styles.content}>
                  {children}
                </div>
              )}
            </div>
          </div>
        )}
      </FocusController>
    </MountOnBody>
  );
}

/** The position of the target element, updated when the parent renders and when the window is resized. */
function useTargetRect(props: PopoverProps) {
  const [targetRect, setTargetRect] = useState<DOMRect | null>(null);
  const latestProps = useLatest(props);

  useLayoutEffect(() => setTargetRect(props.getTargetRect()), [props]);

  useEffect(() => {
    const timer = createRestartableTimer(() => setTargetRect(latestProps.current.getTargetRect()));
    const handleResize = () => timer.start(Theme.RESPONSIVE_REFRESH_RATE);
    window.addEventListener("resize", handleResize);
    return () => {
      window.removeEventListener("resize", handleResize);
      timer.cancel();
    };
  }, [latestProps]);

  return targetRect;
}

/** Whether to render the content: while the popover is open, and until its closing animation has ended. */
function useIsContentShown(open: boolean) {
  const [isKept, setIsKept] = useState(open);
  useLayoutEffect(() => {
    if (open) {
      setIsKept(true);
      return;
    }
    const timer = enqueueIn(() => setIsKept(false), ANIMATION_DURATION);
    return () => cancelEnqueued(timer);
  }, [open]);
  return open || isKept;
}

interface Place {
  layer: StylesObject;
  panel: StylesObject;
  arrow: StylesObject;
}

/** Computes the panel's distance from the corner of the screen that `arrowPosition` names. */
function getPlace(arrowPosition: PopoverProps["arrowPosition"], rect: DOMRect): Place {
  const isBelow = arrowPosition.startsWith("top");
  const isLeft = arrowPosition.endsWith("Left");
  const middle = rect.width / 2;
  const vertical = isBelow ? rect.bottom : window.innerHeight - rect.top;
  const horizontal = isLeft ? rect.left : window.innerWidth - rect.right;
  return {
    layer: {
      alignItems: isBelow ? "flex-start" : "flex-end",
      justifyContent: isLeft ? "flex-start" : "flex-end",
    },
    panel: {
      [isBelow ? "marginTop" : "marginBottom"]: vertical + ARROW_SIZE,
      [isLeft ? "marginLeft" : "marginRight"]: horizontal,
      transformOrigin: [
        isLeft ? `${middle}px` : `calc(100% - ${middle}px)`,
        isBelow ? `${-ARROW_SIZE}px` : `calc(100% + ${ARROW_SIZE}px)`,
      ].join(" "),
    },
    arrow: {
      [isLeft ? "left" : "right"]: middle - ARROW_SIZE,
      [isBelow ? "bottom" : "top"]: "100%",
      borderColor: isBelow ? "transparent transparent currentColor" : "currentColor transparent transparent",
    },
  };
}

const styles = prefixStyles({
  layer: {
    position: "fixed",
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    display: "flex",
    zIndex: Theme.zIndexLayers.POPUP,
  },
  panel: { position: "relative", flex: "none" },
  open: {
    transform: "scale(1)",
    transition: `transform ${ANIMATION_DURATION}ms cubic-bezier(0.175, 0.885, 0.32, 1.275)`,
  },
  closed: {
    transform: "scale(0)",
    transition: `transform ${ANIMATION_DURATION}ms cubic-bezier(0.165, 0.84, 0.44, 1)`,
  },
  arrow: { position: "absolute", zIndex: 1, borderWidth: ARROW_SIZE, borderStyle: "solid" },
  content: { outline: "none" },
});
