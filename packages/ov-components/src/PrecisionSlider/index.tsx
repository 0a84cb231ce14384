import { useChangeCycle } from "ov-components/utils/useChangeCycle";
import { useHeldValue } from "ov-components/utils/useHeldValue";
import { DumbPrecisionSlider, type DumbPrecisionSliderProps } from "./DumbPrecisionSlider";

type DisplayProps = Omit<
  DumbPrecisionSliderProps,
  "value" | "min" | "max" | "onSliderChange" | "onUp" | "onDown" | "onDragStart" | "onDragEnd"
>;

export interface PrecisionSliderProps extends DisplayProps {
  value?: number;
  min?: number;
  max?: number;
  /** Called with each value that the user chooses, within the limits. */
  onValue?: (value: number) => void;
  onDragStart?: () => void;
  /** The drag became a scroll of the page: whatever changed since its start is to be taken back. */
  onDragAbort?: () => void;
  onChangesStarted?: () => void;
  /** The user has left the slider alone for `changeBufferMs` milliseconds. */
  onChangesEnded?: () => void;
  changeBufferMs?: number;
}

/** Edits one number within limits, by drag and by steps. */
export function PrecisionSlider(props: PrecisionSliderProps) {
  const { onValue, onDragStart, onDragAbort, onChangesStarted, onChangesEnded, changeBufferMs, ...display } =
    props;
  const { min = 0, max = 100, step = 1 } = props;
  const [value, setValue] = useHeldValue(props, props.value ?? 0);
  const cycle = useChangeCycle({
    quietTime: changeBufferMs ?? 2000,
    onStart: onChangesStarted,
    onEnd: onChangesEnded,
  });

  function choose(target: number) {
    const chosen = Math.max(min, Math.min(max, target));
    setValue(chosen);
    onValue?.(chosen);
  }

  function stepBy(change: number) {
    choose(value + change);
    cycle.touch();
  }

  return (
    <DumbPrecisionSlider
      {...display}
      value={value}
      min={min}
      max={max}
      onSliderChange={choose}
      onUp={() => stepBy(step)}
      onDown={() => stepBy(-step)}
      onDragStart={() => {
        cycle.hold();
        onDragStart?.();
      }}
      onDragEnd={(restoredValue, isAborted) => {
        if (isAborted) {
          setValue(restoredValue);
          onValue?.(restoredValue);
          onDragAbort?.();
        }
        cycle.release();
      }}
    />
  );
}
