import type { StylesObject } from "ov-components/utils/prefixStyles";
import { useElementWidth } from "ov-components/utils/useElementSize";
import { useHeldValue } from "ov-components/utils/useHeldValue";
import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import { useRef, useState } from "react";
import { useSliderController } from "./SliderController";
import { SliderPresenter } from "./SliderPresenter";
import { getRatio, getValueAt, isStepValid } from "./sliderValues";

export interface SliderContainerProps {
  min: number;
  max: number;
  value: number;
  /** The difference between neighbouring values. The range from `min` to `max` must be a multiple of `step`. */
  step?: number;
  /** Whether the lowest value means "off". */
  hasOffState?: boolean;
  formatValue?: (value: number) => string;
  showValueAboveHandle?: boolean;
  onDragStart?: (value: number) => void;
  /**
   * Called with the value at the place where the slider is pressed, then with each new value during the drag. It isn't
   * called when an aborted drag restores the earlier value.
   */
  onChange?: (value: number) => void;
  /** Called with the final value, or after an aborted drag with the value from before the drag. */
  onDragEnd?: (value: number, isAborted?: true) => void;
  tooltipStyle?: StylesObject;
  isHeat?: boolean;
  isCool?: boolean;
  "aria-label"?: string;
  "aria-labelledby"?: string;
}

/** Holds the slider's value: the parent's value, or during a drag the value at the finger's position. */
export function SliderContainer(props: SliderContainerProps) {
  const {
    min,
    max,
    step = 1,
    hasOffState = true,
    showValueAboveHandle = false,
    formatValue = String,
  } = props;
  const { onDragStart, onChange, onDragEnd } = props;
  const range = { min, max, step };

  const [isBeingDragged, setIsBeingDragged] = useState(false);
  const [value, setValue] = useHeldValue(props, props.value, isBeingDragged);
  const valueBeforeDrag = useRef(value);
  const ratio = getRatio(value, range);

  const controllerRef = useSliderController({
    ratio,
    onStart(pressedRatio) {
      valueBeforeDrag.current = value;
      const newValue = getValueAt(pressedRatio, range);
      setValue(newValue);
      setIsBeingDragged(true);
      onDragStart?.(newValue);
      onChange?.(newValue);
    },
    onDrag(newRatio) {
      const newValue = getValueAt(newRatio, range);
      if (newValue === value) return;
      setValue(newValue);
      onChange?.(newValue);
    },
    onEnd(finalRatio) {
      const finalValue = getValueAt(finalRatio, range);
      setValue(finalValue);
      setIsBeingDragged(false);
      onDragEnd?.(finalValue);
    },
    onAbort() {
      setValue(valueBeforeDrag.current);
      setIsBeingDragged(false);
      onDragEnd?.(valueBeforeDrag.current, true);
    },
  });
  const [measureRef, fullSliderWidth] = useElementWidth();
  const rowRef = useMergedRefs(controllerRef, measureRef);

  if (!isStepValid(range)) {
    console.error(
      `A Slider was rendered with an invalid step ${step} which doesn't evenly divide the range from ${min} to ${max}`,
    );
    return null;
  }
  if (min === max) {
    console.error(
      `A Slider was rendered with the same 'min' and 'max' props. The value provided for both was ${max}`,
    );
    return null;
  }

  return (
    <SliderPresenter
      captureRef={rowRef}
      ariaValues={{ min, max, value }}
      aria-label={props["aria-label"]}
      aria-labelledby={props["aria-labelledby"]}
      isHeat={props.isHeat}
      isCool={props.isCool}
      isBeingDragged={isBeingDragged}
      hasOffState={hasOffState}
      ratio={ratio}
      showValueAboveHandle={showValueAboveHandle}
      fullSliderWidth={fullSliderWidth}
      tooltipLabel={formatValue(value)}
      tooltipStyle={props.tooltipStyle}
    />
  );
}
