import { afterEach, expect, test, vi } from "vitest";
import { limitWait } from "./limitWait";

afterEach(() => vi.useRealTimers());

test("what a phone has slept through doesn't count as waiting", () => {
  vi.useFakeTimers();
  const giveUp = vi.fn();
  limitWait(1000, giveUp);
  // The clock goes on while the phone sleeps, but timers don't.
  vi.setSystemTime(Date.now() + 60_000);
  vi.advanceTimersByTime(1999);
  expect(giveUp).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(giveUp).toHaveBeenCalledOnce();
});
