import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { endRun } from "./endRun";
import { PromiseRetrier } from "./PromiseRetrier";

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Creates a retrier with 3 attempts, 100 ms apart. The retried operation succeeds at the attempt with the number
 * `successfulAttempt`.
 */
function tryUntil(successfulAttempt: number) {
  let attempts = 0;
  const operation = async () => {
    attempts += 1;
    if (attempts < successfulAttempt) throw new Error(`failure ${attempts}`);
    return `success ${attempts}`;
  };
  const retrier = new PromiseRetrier(operation, 3, 100);
  const outcome = retrier.run().catch((error: Error) => error.message);
  return { retrier, outcome, getAttempts: () => attempts };
}

test.each([
  [1, 0, "success 1"],
  [3, 200, "success 3"],
  [4, 200, "failure 3"],
])(
  "an operation that succeeds at attempt %i ends after %i ms with %s",
  async (attempt, duration, expected) => {
    const { outcome } = tryUntil(attempt);
    const start = Date.now();
    await vi.runAllTimersAsync();
    expect(await outcome).toBe(expected);
    expect(Date.now() - start).toBe(duration);
  },
);

test.each([
  ["`cancel`", (retrier: PromiseRetrier<string>) => retrier.cancel()],
  ["a log-out", () => endRun()],
])("after %s it stops trying and resolves with undefined at once", async (_who, cancel) => {
  const { retrier, outcome, getAttempts } = tryUntil(4);
  await vi.advanceTimersByTimeAsync(150);
  cancel(retrier);
  expect(await outcome).toBeUndefined();
  await vi.runAllTimersAsync();
  expect(getAttempts()).toBe(2);
  expect(await retrier.run()).toBeUndefined();
});
