import { prefixStyles } from "ov-components/utils/prefixStyles";
import { THROTTLE_DELAY } from "./SliderController";

/** One of the slider's two bars, left or right of the handle. `size` is the bar's share of the track, from 0 to 1. */
export function Bar({ color = "#BDBDBD", size }: { color?: string; size: number }) {
  return (
    <div
      data-component-name="Bar"
      style={prefixStyles({
        height: 2,
        backgroundColor: color,
        flexGrow: size,
        transition: `flex-grow ${THROTTLE_DELAY}ms ease-in-out`,
      })}
    />
  );
}
