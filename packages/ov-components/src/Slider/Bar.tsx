import { prefixStyles } from "ov-components/utils/prefixStyles";
import { THROTTLE_DELAY } from "./SliderController";

/** One of the two parts of the track. `size` is its share of the length. */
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
