import { afterEach, beforeEach, vi } from "vitest";

/**
 * Uses fake timers in all tests of a file. Returns a function that advances the time by a number of milliseconds. With
 * real timers, a busy machine would take longer between two taps than people do.
 */
export function controlTimers() {
  beforeEach(() => {
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  });
  afterEach(() => {
    // Runs the timers that remove what a tap has added to the page for a short time, so that the next test doesn't
    // find it.
    vi.runOnlyPendingTimers();
    vi.useRealTimers();
  });
  return (time: number) => vi.advanceTimersByTime(time);
}
