import { useChangeCycle } from "ov-components/utils/useChangeCycle";
import { useHeldValue } from "ov-components/utils/useHeldValue";
import {
  DumbVantorNumericUpDownPicker,
  type DumbVantorNumericUpDownPickerProps,
} from "./DumbVantorNumericUpDownPicker";

interface VantorNumericUpDownPickerProps extends Omit<DumbVantorNumericUpDownPickerProps, "onUp" | "onDown"> {
  /** Called at each tap with the value within the limits, also when that didn't change. */
  onValue?: (value: number) => void;
  onChangesStarted?: () => void;
  /** Nothing was tapped for `changeBufferMs` milliseconds. */
  onChangesEnded?: () => void;
  changeBufferMs?: number;
}

/** Edits one number within limits, step by step. */
export function VantorNumericUpDownPicker(props: VantorNumericUpDownPickerProps) {
  const { onValue, onChangesStarted, onChangesEnded, changeBufferMs = 2000, ...display } = props;
  const { min = 55, max = 95, step = 1, unit = "°" } = props;
  const [value, setValue] = useHeldValue(props, props.value ?? 70);
  const cycle = useChangeCycle({
    quietTime: changeBufferMs,
    onStart: onChangesStarted,
    onEnd: onChangesEnded,
  });

  function stepBy(change: number) {
    const chosen = Math.max(min, Math.min(max, value + change));
    setValue(chosen);
    onValue?.(chosen);
    cycle.touch();
  }

  return (
    <DumbVantorNumericUpDownPicker
      {...display}
      value={value}
      min={min}
      max={max}
      unit={unit}
      onUp={() => stepBy(step)}
      onDown={() => stepBy(-step)}
    />
  );
}
