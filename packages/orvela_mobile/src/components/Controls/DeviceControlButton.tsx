import { Button } from "ov-components/Button";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface DeviceControlButtonProps {
  buttonLabel: string;
  onTap: () => void;
  disabled?: boolean;
  /** For what the web view only allows in answer to the user's touch, such as opening another app. */
  needsTrustedTap?: boolean;
  /** For what needs care: unlocking, setting off an alarm. */
  alert?: boolean;
}

/** The button of every device control. Several in a row share its width. */
export function DeviceControlButton({ buttonLabel, alert, ...props }: DeviceControlButtonProps) {
  return (
    <Button {...props} full theme={alert ? "alert" : undefined} style={styles.button}>
      {buttonLabel}
    </Button>
  );
}

const styles = prefixStyles({
  button: { flex: "1 1 auto", fontSize: "0.8em", marginBottom: 0 },
});
