import { findEnds } from "ov-components/NumericUpDownPicker/findEnds";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { NumericUpDownPicker, type NumericUpDownPickerProps } from "./NumericUpDownPicker";

type ColumnProps = Omit<
  NumericUpDownPickerProps,
  "children" | "upDisabled" | "downDisabled" | "childWrapperStyle"
>;

export interface DumbVantorNumericUpDownPickerProps extends ColumnProps {
  /** Without a value, "--" is shown and both buttons are enabled. */
  value?: number;
  min?: number;
  max?: number;
  step?: number;
  unit?: string;
  valueStyle?: StylesObject;
  /** Shows the value beside the buttons instead of between them. */
  isSidePicker?: boolean;
}

export function DumbVantorNumericUpDownPicker(props: DumbVantorNumericUpDownPickerProps) {
  const { value, min = 55, max = 99, step = 1, unit, valueStyle, isSidePicker, ...column } = props;
  const shownValue = (
    <div style={{ ...styles.value, ...valueStyle }}>
      {value ?? "--"}
      {unit}
    </div>
  );

  return (
    <div
      data-component-name="VantorNumericUpDownPicker"
      // biome-ignore lint/a11y/noNoninteractiveTabindex: screen readers stop here to read the whole control
      tabIndex={0}
      style={{ ...styles.frame, ...props.style }}
    >
      {isSidePicker && shownValue}
      <NumericUpDownPicker {...column} {...(value !== undefined && findEnds(value, step, min, max))}>
        {!isSidePicker && shownValue}
      </NumericUpDownPicker>
    </div>
  );
}

const styles = prefixStyles({
  frame: { display: "flex", outline: "none" },
  // Centred with flexbox, so that a text that is too wide overflows equally on both sides.
  value: { display: "flex", justifyContent: "center", fontSize: 35, userSelect: "none" },
});
