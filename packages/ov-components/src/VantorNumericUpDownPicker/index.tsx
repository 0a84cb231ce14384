import { type NumberEditProps, useNumberEdit } from "ov-components/utils/useNumberEdit";
import {
  DumbVantorNumericUpDownPicker,
  type DumbVantorNumericUpDownPickerProps,
} from "./DumbVantorNumericUpDownPicker";

type VantorNumericUpDownPickerProps = Omit<DumbVantorNumericUpDownPickerProps, "onUp" | "onDown"> &
  NumberEditProps;

/** Edits one number within limits, step by step. */
export function VantorNumericUpDownPicker(props: VantorNumericUpDownPickerProps) {
  const { value: given = 70, min = 55, max = 95, step = 1, unit = "°" } = props;
  const { value, stepUp, stepDown } = useNumberEdit(props, { value: given, min, max, step });

  return (
    <DumbVantorNumericUpDownPicker
      {...props}
      value={value}
      min={min}
      max={max}
      unit={unit}
      onUp={stepUp}
      onDown={stepDown}
    />
  );
}
