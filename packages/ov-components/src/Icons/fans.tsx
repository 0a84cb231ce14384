import { GlobalStyleSheet } from "ov-components/GlobalStyleSheet";
import type { IconProps } from "ov-components/IconBase";
import { type Icon, icon, roundOutline } from "./icon";
import { circle, place } from "./pen";

const rotateAnimationId = "ov-components_Icons_rotate";

// Loads the animation in advance, so that a fan spins from its first frame.
GlobalStyleSheet.preload(
  rotateAnimationId,
  `@media (prefers-reduced-motion: no-preference) {
    @keyframes ${rotateAnimationId} {
      0% { transform: rotate(360deg); }
      50% { transform: rotate(180deg); }
      100% { transform: rotate(0deg); }
    }
  }`,
);

const SPIN = { animation: `${rotateAnimationId} 3s linear 0ms infinite `, transformOrigin: "center" };

/** Repeats the path of a fan's blade four times around the centre, turned by 90 degrees each time. */
const around = (path: string, scale: number, degrees = 0) =>
  [0, 90, 180, 270].map((turn) => place(path, 27, 27, scale, degrees + turn)).join("");

const BLADE = "M0-4.5V-24A12 12 0 0 1 3.2-3.2";
const HUB = circle(27, 27, 4.5);

export const IconFanOff = icon("IconFanOff", () => roundOutline(around(BLADE, 1) + HUB));

const fanOn = () => (
  <>
    {roundOutline(around("M0-5.6V-24A12 12 0 0 1 4-4", 0.8, 45) + HUB)}
    <path
      fill="none"
      stroke="currentColor"
      strokeWidth="0.5"
      strokeLinecap="round"
      d={around("M-5-23A23.5 23.5 0 0 1 5-23M-3.5-17A17.4 17.4 0 0 1 3.5-17", 1)}
    />
  </>
);

/** Lets the turning blades be drawn outside of the icon's frame. */
const unclipped = (Fan: Icon) => (props: IconProps) => (
  <Fan {...props} style={{ overflow: "visible", ...props.style }} />
);

export const IconFanOn = unclipped(icon("IconFanOn", () => <g>{fanOn()}</g>));
export const IconFanMoving = unclipped(icon("IconFanMoving", () => <g style={SPIN}>{fanOn()}</g>));
