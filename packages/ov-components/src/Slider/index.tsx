import type { StylesObject } from "ov-components/utils/prefixStyles";
import { HANDLE_SIZE } from "./Handle";
import { SliderContainer, type SliderContainerProps } from "./SliderContainer";

export interface SliderProps extends SliderContainerProps {
  style?: StylesObject;
}

/** Chooses a number by drag or by a press on the bar. Leaves room for the handle at both ends. */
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
