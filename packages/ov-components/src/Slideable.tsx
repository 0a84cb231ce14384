import { useColors } from "ov-components/ColorsProvider";
import { GestureComponent, type GestureEvent } from "ov-components/GestureComponent";
import { Viewport, type ViewportHandle } from "ov-components/internal/Viewport";
import { Slideable as texts } from "ov-components/Locales/sections/ov_components/Slideable";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type MouseEvent, type ReactElement, useRef, useState } from "react";

/** In pixels: the room for the buttons, which is how far an open row is slid to the left. */
export const ACTION_WRAPPER_WIDTH = 140;
/** A gesture must go farther than this to open or close the row. */
export const THRESHOLD = ACTION_WRAPPER_WIDTH / 2.5;

/** A wide screen would leave no room for the buttons. */
const PADDING = "min(3vw, 12px)";

interface SlideableProps {
  icon: ReactElement;
  primaryText: string;
  secondaryText?: string;
  actionLabel: string;
  /** Without one the row stays where it is. */
  actionHandler?: () => void;
}

/** A row that is slid to the left to reach an action behind its right edge. */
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

  /** The keyboard reaches the buttons of a closed row too. A press takes no focus, so it never opens the row. */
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
    // Lies in the padding of the row.
    paddingLeft: PADDING,
    display: "flex",
    fontSize: "0.75em",
  },
  button: { flex: "1 1 auto", minHeight: "3.5em" },
});
