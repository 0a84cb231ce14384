import { type NumberEditProps, useNumberEdit } from "ov-components/utils/useNumberEdit";
import { DumbPrecisionSlider, type DumbPrecisionSliderProps } from "./DumbPrecisionSlider";

type DisplayProps = Omit<
  DumbPrecisionSliderProps,
  "value" | "min" | "max" | "onSliderChange" | "onUp" | "onDown" | "onDragStart" | "onDragEnd"
>;

interface PrecisionSliderProps extends DisplayProps, NumberEditProps {
  value?: number;
  min?: number;
  max?: number;
  onDragStart?: () => void;
  onDragEnd?: () => void;
  /** Called if a drag turns out to be a scroll. The parent must then undo all changes since the start of the drag. */
  onDragAbort?: () => void;
}

/** A control for a number within limits, with a slider and two buttons. */
export function PrecisionSlider(props: PrecisionSliderProps) {
  const { value: given = 0, min = 0, max = 100, step = 1 } = props;
  const { value, choose, stepUp, stepDown, cycle } = useNumberEdit(props, { value: given, min, max, step });

  return (
    <DumbPrecisionSlider
      {...props}
      value={value}
      min={min}
      max={max}
      onSliderChange={choose}
      onUp={stepUp}
      onDown={stepDown}
      onDragStart={() => {
        cycle.hold();
        props.onDragStart?.();
      }}
      onDragEnd={(finalValue, isAborted) => {
        if (isAborted) {
          choose(finalValue);
          props.onDragAbort?.();
        }
        props.onDragEnd?.();
        cycle.release();
      }}
    />
  );
}
