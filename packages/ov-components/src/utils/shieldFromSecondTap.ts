import { enqueueIn } from "./enqueueIn";
import type { Point } from "./followPress";

/** The two taps of a double tap or double click are closer together, in milliseconds and in pixels. */
const LONGEST_PAUSE = 300;
const LONGEST_DISTANCE = 24;
const ABOVE_ALL = 9001;

/**
 * For a tap that puts something else in its place: a page, a dialog, or what lay beneath one. Many people tap
 * everything twice, and the second tap would press that, such as a button that turns the heating up.
 */
export function shieldFromSecondTap({ x, y }: Point) {
  const shield = document.body.appendChild(document.createElement("div"));
  Object.assign(shield.style, {
    position: "fixed",
    left: `${x - LONGEST_DISTANCE}px`,
    top: `${y - LONGEST_DISTANCE}px`,
    width: `${2 * LONGEST_DISTANCE}px`,
    height: `${2 * LONGEST_DISTANCE}px`,
    zIndex: ABOVE_ALL,
  });
  enqueueIn(() => shield.remove(), LONGEST_PAUSE);
}
