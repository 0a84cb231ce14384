import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";

/** How long after a press or a key the browser may send the click that belongs to it, in milliseconds. */
const LONGEST_WAIT = 600;

/**
 * Distinguishes two kinds of clicks for controls that handle presses and keys themselves. The click that follows a
 * press or a key must be ignored. Screen readers and voice control send a click without a press: this click is
 * unexpected and must be handled.
 */
export function createClickExpectation() {
  let isExpected = false;
  // Measures the time since the press with a timer, not by the clock. While the page is busy, the click is delayed,
  // and so is the timer.
  const end = createRestartableTimer(() => {
    isExpected = false;
  });

  return {
    expectClick() {
      isExpected = true;
      end.start(LONGEST_WAIT);
    },
    isUnexpected: (click: MouseEvent) => click.detail === 0 && !isExpected,
  };
}
