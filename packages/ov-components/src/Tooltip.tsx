import { useColors } from "ov-components/ColorsProvider";
import { MountOnBody } from "ov-components/MountOnBody";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { Fragment, type FragmentInstance, type ReactNode, useRef } from "react";

const ARROW_SIZE = 6;

interface TooltipProps {
  /** The element above which the tooltip appears. */
  children: ReactNode;
  open?: boolean;
  label?: ReactNode;
  /** Moves the tooltip a little to the left, for the end of a day in a schedule, where the child has no width. */
  isMidnight?: boolean;
}

/**
 * Shows a tooltip above its child. The position is updated only when the tooltip renders, so render it again after
 * the child has moved.
 */
export function Tooltip({ children, open = false, label, isMidnight = false }: TooltipProps) {
  const anchor = useRef<FragmentInstance>(null);

  return (
    <>
      {/* biome-ignore lint/complexity/noUselessFragments: its `ref` measures the child without an additional element */}
      <Fragment ref={anchor}>{children}</Fragment>
      <MountOnBody>
        {open && (
          <Bubble findPlace={() => anchor.current?.getClientRects()[0]} isMidnight={isMidnight}>
            {label}
          </Bubble>
        )}
      </MountOnBody>
    </>
  );
}

interface BubbleProps {
  /**
   * Returns the place of the tooltip's child. This is a function, since the child isn't in the document yet during
   * the first render.
   */
  findPlace: () => DOMRect | undefined;
  isMidnight: boolean;
  children: ReactNode;
}

function Bubble({ findPlace, isMidnight, children }: BubbleProps) {
  const colors = useColors();
  const place = findPlace();
  if (!place) return null;

  return (
    <div
      style={{
        ...styles.bubble,
        top: place.top + window.scrollY - ARROW_SIZE,
        left: place.left + place.width / 2 - (isMidnight ? 7 : 0),
        color: colors.HEADER_BACKGROUND,
        backgroundColor: colors.PRIMARY,
      }}
    >
      <div style={{ ...styles.arrow, left: isMidnight ? "64%" : "50%", borderTopColor: colors.PRIMARY }} />
      {children}
    </div>
  );
}

const styles = prefixStyles({
  bubble: {
    position: "absolute",
    zIndex: Theme.zIndexLayers.POPUP,
    transform: "translate(-50%, -100%)",
    padding: "0.5em",
    fontSize: "16px",
    textAlign: "center",
  },
  arrow: {
    position: "absolute",
    top: "100%",
    width: 0,
    height: 0,
    borderWidth: ARROW_SIZE,
    borderStyle: "solid",
    borderColor: "transparent",
    // Moves the arrow 1 px into the tooltip, since otherwise a gap would show.
    transform: "translate(-50%, -1px)",
  },
});
