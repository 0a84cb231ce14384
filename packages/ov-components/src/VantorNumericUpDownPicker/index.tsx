import { type NumberEditProps, useNumberEdit } from "ov-components/utils/useNumberEdit";
import {
  DumbVantorNumericUpDownPicker,
  type DumbVantorNumericUpDownPickerProps,
} from "./DumbVantorNumericUpDownPicker";

type VantorNumericUpDownPickerProps = Omit<DumbVantorNumericUpDownPickerProps, "onUp" | "onDown"> &
  NumberEditProps;

/**
 * A control for a number within limits, with two buttons. Without a value, the first tap sets the middle of the range.
 */
export function VantorNumericUpDownPicker(props: VantorNumericUpDownPickerProps) {
  const { min = 55, max = 95, step = 1, unit = "°" } = props;
  const middle = min + Math.round((max - min) / 2 / step) * step;
  const hasValue = props.value !== undefined;
  const edit = useNumberEdit(props, { value: props.value ?? middle, min, max, step });

  function begin() {
    edit.choose(middle);
    edit.cycle.touch();
  }

  return (
    <DumbVantorNumericUpDownPicker
      {...props}
      value={hasValue ? edit.value : undefined}
      min={min}
      max={max}
      unit={unit}
      onUp={hasValue ? edit.stepUp : begin}
      onDown={hasValue ? edit.stepDown : begin}
    />
  );
}
