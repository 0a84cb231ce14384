import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";

/** In milliseconds. */
const LONGEST_WAIT = 50;

/**
 * For controls that handle presses and keys themselves and so must ignore the click that follows. Screen readers and
 * voice control send a click without a press before it: such a click is unexpected and must be handled.
 */
export function createClickExpectation() {
  let isExpected = false;
  // Not by the clock: while the answer keeps the page busy, the click waits, and so does the timer.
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
