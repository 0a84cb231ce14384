import { useColors } from "ov-components/ColorsProvider";
import { GestureComponent, type GestureEvent } from "ov-components/GestureComponent";
import { Viewport, type ViewportHandle } from "ov-components/internal/Viewport";
import { Slideable as texts } from "ov-components/Locales/sections/ov_components/Slideable";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type MouseEvent, type ReactElement, useRef, useState } from "react";

/** The width of the buttons in pixels. An open row is moved to the left by this distance. */
export const ACTION_WRAPPER_WIDTH = 140;
/** The minimum distance of a swipe that opens or closes the row, in pixels. */
export const THRESHOLD = ACTION_WRAPPER_WIDTH / 2.5;

/** The horizontal padding of the row. The limit in pixels leaves space for the buttons on a wide screen. */
const PADDING = "min(3vw, 12px)";

interface SlideableProps {
  icon: ReactElement;
  primaryText: string;
  secondaryText?: string;
  actionLabel: string;
  /**
   * Called when the user taps the action's button. Without this callback the row has no buttons and can't be swiped.
   */
  actionHandler?: () => void;
}

/** A row that the user can swipe to the left, which reveals a button for an action and one to cancel. */
export function Slideable(props: SlideableProps) {
  const { icon, primaryText, secondaryText, actionLabel, actionHandler } = props;
  const colors = useColors();
  const { cancel } = useTexts(texts);
  const viewport = useRef<ViewportHandle>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [isSliding, setIsSliding] = useState(false);
  const line = `1.5px solid ${isSliding ? colors.TEXT_DISABLED : "transparent"}`;

  function settle(shouldBeOpen: boolean) {
    viewport.current?.moveTo({ x: shouldBeOpen ? ACTION_WRAPPER_WIDTH : 0, duration: 200 });
    setIsOpen(shouldBeOpen);
    setIsSliding(false);
  }

  function follow({ deltaX }: GestureEvent) {
    const x = (isOpen ? ACTION_WRAPPER_WIDTH : 0) - deltaX;
    viewport.current?.moveTo({ x: Math.min(ACTION_WRAPPER_WIDTH, Math.max(0, x)), duration: 25 });
    setIsSliding(true);
  }

  function handlePanEnd({ deltaX, deltaY }: GestureEvent) {
    const isFarEnough = Math.abs(deltaX) > THRESHOLD && Math.abs(deltaX) >= Math.abs(deltaY);
    settle(isFarEnough ? deltaX < 0 : isOpen);
  }

  /**
   * Opens the row while one of its buttons has the keyboard focus. `onMouseDown` keeps a press from moving the focus,
   * which would open the row too.
   */
  const openForKeyboard = {
    onFocus: () => settle(true),
    onBlur: () => settle(false),
    onMouseDown: (event: MouseEvent) => event.preventDefault(),
  };

  return (
    <GestureComponent {...(actionHandler && { onPan: follow, onPanEnd: handlePanEnd })}>
      {({ refHandler }) => (
        <Viewport
          ref={viewport}
          outerDivRef={refHandler}
          initialEasing="linear"
          outerDivStyle={{ borderTop: line, borderBottom: line, borderLeft: line }}
          innerDivStyle={styles.row}
        >
          <div style={styles.content}>
            <div data-component-section="icon" style={styles.icon}>
              {icon}
            </div>
            <div style={{ minWidth: 0 }}>
              <div data-component-section="primary-text" style={styles.primaryText}>
                {primaryText}
              </div>
              <div
                data-component-section="secondary-text"
                style={{ color: colors.TEXT_SECONDARY, fontSize: "0.8em" }}
              >
                {secondaryText}
              </div>
            </div>
          </div>
          {actionHandler && (
            <div style={styles.actions}>
              <div style={{ borderLeft: line }} />
              <NoStyleButton
                {...openForKeyboard}
                data-component-section="action"
                style={{ ...styles.button, color: colors.COOL }}
                onTap={() => {
                  actionHandler();
                  settle(false);
                }}
              >
                {actionLabel}
              </NoStyleButton>
              <div style={{ borderLeft: line }} />
              <NoStyleButton
                {...openForKeyboard}
                data-component-section="cancel"
                style={styles.button}
                onTap={() => settle(false)}
              >
                {cancel}
              </NoStyleButton>
            </div>
          )}
        </Viewport>
      )}
    </GestureComponent>
  );
}

const styles = prefixStyles({
  row: { display: "flex", justifyContent: "space-between", paddingLeft: PADDING, paddingRight: PADDING },
  content: { flex: "0 0 100%", display: "flex", alignItems: "center", gap: "0.5em" },
  icon: { fontSize: "1.5em", lineHeight: 0 },
  primaryText: { whiteSpace: "pre-wrap", overflowWrap: "anywhere" },
  actions: {
    boxSizing: "border-box",
    flex: "none",
    width: ACTION_WRAPPER_WIDTH,
    // Fills the row's right padding, so that the first button begins just outside the closed row.
    paddingLeft: PADDING,
    display: "flex",
    fontSize: "0.75em",
  },
  button: { flex: "1 1 auto", minHeight: "3.5em" },
});
