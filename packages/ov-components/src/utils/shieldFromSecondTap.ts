import { enqueueIn } from "./enqueueIn";
import type { Point } from "./followPress";

/** The longest time in milliseconds and distance in pixels between the two taps of a double tap. */
const LONGEST_PAUSE = 300;
const LONGEST_DISTANCE = 24;
const ABOVE_ALL = 9001;

/**
 * Ignores a second tap at the same place for a moment. Call this when a tap opens or closes a page or dialog. Many
 * people double-tap everything, and the second tap would press whatever appears there, such as a button that turns up
 * the heating.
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
  // Keeps the second tap from taking the focus away from a field that the first tap has focused.
  shield.addEventListener("mousedown", (event) => event.preventDefault());
  enqueueIn(() => shield.remove(), LONGEST_PAUSE);
}
