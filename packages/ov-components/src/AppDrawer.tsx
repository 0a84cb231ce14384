import { BackButtonResponder } from "ov-components/BackButtonResponder";
import { useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { outOfReach } from "ov-components/utils/outOfReach";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { hasSafeArea } from "ov-components/utils/safeArea";
import { type ReactNode, type RefObject, useDeferredValue, useEffect, useRef, useState } from "react";

const WIDTH = 275;
const ROOM_FOR_SAFE_AREA = 22;

interface AppDrawerProps {
  children?: ReactNode;
  open?: boolean;
  /** Whether to show the drawer permanently beside the page instead of sliding it over the page. */
  docked?: boolean;
  /** Called when the user wants to close the drawer. The parent then has to set `open` to false. */
  onRequestChange?: () => void;
}

export function AppDrawer({ children, open = false, docked = false, onRequestChange }: AppDrawerProps) {
  const width = useAppDrawerWidth();

  return (
    <>
      {/* Mounted before the pages, so that the docked drawer only gets presses of the Back button that no page
          handles. */}
      <BackButtonResponder
        onPressed={() => {
          if (!docked || !open) return { handled: false };
          onRequestChange?.();
          return { handled: true };
        }}
      />
      {docked ? (
        open && <div style={{ ...styles.panel, width }}>{children}</div>
      ) : (
        <ModalDrawer open={open} width={width} onRequestClose={onRequestChange}>
          {children}
        </ModalDrawer>
      )}
    </>
  );
}

/** The drawer's width in pixels. Contents beside a docked drawer need a margin of this width. */
export function useAppDrawerWidth(): number {
  const [width] = useState(() => (hasSafeArea() ? WIDTH + ROOM_FOR_SAFE_AREA : WIDTH));
  return width;
}

interface ModalDrawerProps {
  children: ReactNode;
  open: boolean;
  width: number;
  onRequestClose?: () => void;
}

function ModalDrawer({ children, open, width, onRequestClose }: ModalDrawerProps) {
  const { tapTargetRefHandler } = useTappable({ onTap: onRequestClose });
  const panel = useRef<HTMLDivElement>(null);
  useFocusWhileOpen(panel, open);
  // Renders the contents of a closed drawer after the page, so that the page appears sooner when the app starts.
  const hasContents = useDeferredValue(true, open) || open;

  return (
    <div aria-hidden={!open}>
      {open && (
        <BackButtonResponder
          coversPage
          onPressed={() => {
            onRequestClose?.();
            return { handled: true };
          }}
        />
      )}
      <div
        ref={tapTargetRefHandler}
        style={{ ...styles.backdrop, ...(open ? styles.opened : styles.faded) }}
      />
      <div
        ref={panel}
        tabIndex={-1}
        style={{ ...styles.panel, ...styles.sliding, width, ...(open ? styles.opened : styles.slidOut) }}
      >
        {hasContents && (
          // Prevents a quick second tap from choosing another entry while the drawer closes.
          <div {...outOfReach(!open)} style={styles.contents}>
            {children}
          </div>
        )}
      </div>
    </div>
  );
}

/** Moves the keyboard focus into the drawer when it opens, and back to the previous element when it closes. */
function useFocusWhileOpen(panel: RefObject<HTMLElement | null>, open: boolean) {
  useEffect(() => {
    if (!open) return;
    const focusedBefore = document.activeElement;
    const element = panel.current;
    element?.focus({ preventScroll: true });
    return () => {
      const { activeElement, body } = document;
      // Moves the focus back only if it is still in the drawer or was lost, and not if the user has focused another
      // element.
      const isFocusFree = activeElement === body || element?.contains(activeElement);
      if (isFocusFree && focusedBefore instanceof HTMLElement) focusedBefore.focus({ preventScroll: true });
    };
  }, [open, panel]);
}

const SLIDE = "225ms cubic-bezier(0, 0, 0.2, 1)";
// Hides the closed drawer after its closing animation of 225 milliseconds, so that nothing in the drawer can be
// focused.
const HIDE_AFTER_SLIDE = "visibility 0s 225ms";

const styles = prefixStyles({
  panel: {
    position: "fixed",
    top: 0,
    bottom: 0,
    left: 0,
    zIndex: Theme.zIndexLayers.CONTENTS,
    overflowX: "hidden",
    overflowY: "auto",
    outline: "none",
    backgroundColor: "white",
    boxShadow: "rgba(0, 0, 0, 0.16) 0px 3px 10px, rgba(0, 0, 0, 0.23) 0px 3px 10px",
  },
  contents: { display: "contents" },
  sliding: { maxWidth: "100%", transition: `transform ${SLIDE}` },
  backdrop: {
    position: "fixed",
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: Theme.zIndexLayers.CONTENTS,
    backgroundColor: Theme.DIMMING,
    opacity: 0.5,
    transition: `opacity ${SLIDE}`,
  },
  opened: { visibility: "visible" },
  faded: { opacity: 0, visibility: "hidden", transition: `opacity ${SLIDE}, ${HIDE_AFTER_SLIDE}` },
  slidOut: {
    transform: "translateX(-100%)",
    boxShadow: "none",
    visibility: "hidden",
    transition: `transform ${SLIDE}, ${HIDE_AFTER_SLIDE}`,
  },
});
