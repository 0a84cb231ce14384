import { Button } from "ov-components/Button";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useLayoutEffect, useRef } from "react";

/**
 * After the button's text has changed, such as from "Close" to "Open", taps have no effect for this many milliseconds.
 * They were meant for the earlier text, and would undo what the user wanted.
 */
const SHORTEST_AIM = 600;

interface DeviceControlButtonProps {
  buttonLabel: string;
  onTap: () => void;
  disabled?: boolean;
  /**
   * Calls `onTap` synchronously during the tap. Web views require this for some actions, such as opening another app.
   */
  needsTrustedTap?: boolean;
  /** Gives the button a warning colour, for actions that need care, such as unlocking a door. */
  alert?: boolean;
}

/** The button of device controls. Several buttons in a row share the width. */
export function DeviceControlButton({ buttonLabel, alert, onTap, ...props }: DeviceControlButtonProps) {
  const shown = useRef({ buttonLabel, since: Number.NEGATIVE_INFINITY });
  useLayoutEffect(() => {
    if (shown.current.buttonLabel !== buttonLabel) {
      shown.current = { buttonLabel, since: performance.now() };
    }
  });
  const handleTap = () => {
    if (performance.now() - shown.current.since >= SHORTEST_AIM) onTap();
  };
  return (
    <Button {...props} onTap={handleTap} full theme={alert ? "alert" : undefined} style={styles.button}>
      {buttonLabel}
    </Button>
  );
}

const styles = prefixStyles({
  button: { flex: "1 1 auto", fontSize: "0.8em", marginBottom: 0 },
});
