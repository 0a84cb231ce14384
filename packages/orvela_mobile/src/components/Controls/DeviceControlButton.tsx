import { Button } from "ov-components/Button";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useAim } from "./useAim";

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
  const isAimed = useAim(buttonLabel);
  const handleTap = () => {
    if (isAimed()) onTap();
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
