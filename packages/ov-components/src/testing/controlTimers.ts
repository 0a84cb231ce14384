import { afterEach, beforeEach, vi } from "vitest";

/**
 * Makes the timers of a file's tests wait for the function that this gives: on a busy machine the time between two
 * taps is longer than people need.
 */
export function controlTimers() {
  beforeEach(() => {
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  });
  afterEach(() => {
    // What a tap has put on the page for a moment would stay there for the next test.
    vi.runOnlyPendingTimers();
    vi.useRealTimers();
  });
  return (time: number) => vi.advanceTimersByTime(time);
}
