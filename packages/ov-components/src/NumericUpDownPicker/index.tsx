import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";
import { RoundStepButton } from "./RoundStepButton";

export interface NumericUpDownPickerProps {
  /** Shown between the buttons, usually the value. */
  children?: ReactNode;
  onDown?: () => void;
  onUp?: () => void;
  downDisabled?: boolean;
  upDisabled?: boolean;
  style?: StylesObject;
  /** The style of the arrow in the button that decreases the value. */
  downButtonStyle?: StylesObject;
  upButtonStyle?: StylesObject;
  childWrapperStyle?: StylesObject;
  /** The id of the element that shows the value. */
  "aria-controls"?: string;
}

/** Two buttons that change a number, with the value between them. */
export function NumericUpDownPicker(props: NumericUpDownPickerProps) {
  const controls = props["aria-controls"];
  return (
    <div data-component-name="NumericUpDownPicker" style={{ ...styles.row, ...props.style }}>
      <RoundStepButton
        direction="down"
        onTap={props.onDown}
        disabled={props.downDisabled}
        iconStyle={props.downButtonStyle}
        aria-controls={controls}
      />
      {props.children && <div style={{ ...styles.value, ...props.childWrapperStyle }}>{props.children}</div>}
      <RoundStepButton
        direction="up"
        onTap={props.onUp}
        disabled={props.upDisabled}
        iconStyle={props.upButtonStyle}
        aria-controls={controls}
      />
    </div>
  );
}

const styles = prefixStyles({
  row: { ...Theme.Styles.flexLayout, justifyContent: "space-between" },
  value: { fontSize: 18, textAlign: "center", userSelect: "none" },
});
