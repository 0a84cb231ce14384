import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";

/** How long after a press or a key the browser may send its click, in milliseconds. */
const LONGEST_WAIT = 50;

/**
 * For controls that handle presses and keys themselves and so must ignore the click that follows. Screen readers and
 * voice control send a click without a press before it: such a click is unexpected and must be handled.
 */
export function createClickExpectation() {
  let isExpected = false;
  // A timer, not the time of the event: while the page is busy, the click is delayed, and so is the timer.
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
