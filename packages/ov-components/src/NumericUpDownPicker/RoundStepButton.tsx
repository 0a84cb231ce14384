import { IconCircledArrowDown, IconCircledArrowUp } from "ov-components/Icons";
import { NumericUpDownPicker as texts } from "ov-components/Locales/sections/ov_components/NumericUpDownPicker";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";

interface RoundStepButtonProps {
  direction: "up" | "down";
  onTap?: () => void;
  disabled?: boolean;
  /** The style of the arrow, not of the button. */
  iconStyle?: StylesObject;
  "aria-controls"?: string;
}

/** A button that increases or decreases a number. It has the text colour of its parent. */
export function RoundStepButton(props: RoundStepButtonProps) {
  const { direction, onTap = () => {}, disabled, iconStyle } = props;
  const words = useTexts(texts);
  const Arrow = direction === "up" ? IconCircledArrowUp : IconCircledArrowDown;
  return (
    <NoStyleButton
      aria-controls={props["aria-controls"]}
      aria-label={words[direction]}
      disabled={disabled}
      onTap={onTap}
      style={styles.button}
    >
      {/* Enlarges the touch area, since the finger may miss the arrow in a series of quick taps. */}
      <TouchArea beside="-8px -3px" />
      <Arrow style={{ ...styles.arrow, ...iconStyle, ...(disabled && styles.disabled) }} />
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  button: { position: "relative", borderRadius: "50%" },
  arrow: { display: "block", width: 40, height: 40, cursor: "pointer", outline: "none" },
  disabled: { opacity: 0.5 },
});
