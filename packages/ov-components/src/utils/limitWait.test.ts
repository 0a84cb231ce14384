import { afterEach, expect, test, vi } from "vitest";
import { limitWait } from "./limitWait";

afterEach(() => vi.useRealTimers());

test("`limitWait` doesn't count the time while the phone is asleep", () => {
  vi.useFakeTimers();
  const giveUp = vi.fn();
  limitWait(1000, giveUp);
  // Simulates a phone that sleeps: the clock goes on, but timers don't.
  vi.setSystemTime(Date.now() + 60_000);
  vi.advanceTimersByTime(1999);
  expect(giveUp).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(giveUp).toHaveBeenCalledOnce();
});
