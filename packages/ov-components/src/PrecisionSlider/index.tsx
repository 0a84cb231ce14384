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
  /** The drag became a scroll of the page: whatever changed since its start is to be taken back. */
  onDragAbort?: () => void;
}

/** Edits one number within limits, by drag and by steps. */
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
