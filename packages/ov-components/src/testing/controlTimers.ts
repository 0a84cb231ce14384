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
    vi.useRealTimers();
  });
  return (time: number) => vi.advanceTimersByTime(time);
}
