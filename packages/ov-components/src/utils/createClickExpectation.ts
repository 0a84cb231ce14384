import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";

/** In milliseconds. */
const LONGEST_WAIT = 50;

/**
 * For controls that answer a press or a key by themselves: the click that the browser sends for it comes later and
 * is expected. Those of screen readers and voice control, which press nothing, come unexpected and want an answer.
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
