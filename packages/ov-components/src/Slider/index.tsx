import type { StylesObject } from "ov-components/utils/prefixStyles";
import { HANDLE_SIZE } from "./Handle";
import { SliderContainer, type SliderContainerProps } from "./SliderContainer";

export interface SliderProps extends SliderContainerProps {
  style?: StylesObject;
}

/**
 * A slider for choosing a number by dragging the handle or pressing the bar. Its padding leaves space for the handle
 * at both ends.
 */
export function Slider({ style, ...props }: SliderProps) {
  return (
    <div
      data-component-name="Slider"
      style={{ paddingLeft: HANDLE_SIZE / 2, paddingRight: HANDLE_SIZE / 2, ...style }}
    >
      <SliderContainer {...props} />
    </div>
  );
}
