import { MinutesAndSecondsUntil } from "ov-components/MinutesAndSecondsUntil";
import { draw } from "ov-components/testing/draw";
import { flushSync } from "react-dom";
import { afterEach, beforeEach, expect, test, vi } from "vitest";

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 });
});
afterEach(() => {
  vi.useRealTimers();
});

const pass = (milliseconds: number) => flushSync(() => vi.advanceTimersByTime(milliseconds));

test.each([
  [3_600_000, "60:00"],
  [125_500, "2:05"],
  [60_000, "1:00"],
  [59_999, "0:59"],
  [999, "0:00"],
  [-5000, "0:00"],
])("%i ms before the end it shows %s", (left, text) => {
  const { element } = draw(<MinutesAndSecondsUntil when={Date.now() + left} />);
  expect(element.textContent).toBe(text);
});

test("`onDone` is called once when the time is up, and not again if `when` changes later", () => {
  const onDone = vi.fn();
  const drawUntil = (left: number) => <MinutesAndSecondsUntil when={Date.now() + left} onDone={onDone} />;
  const { element, redraw } = draw(drawUntil(2000));
  pass(2000);
  expect(onDone).not.toHaveBeenCalled();
  pass(1000);
  expect(onDone).toHaveBeenCalledOnce();

  redraw(drawUntil(5000));
  expect(element.textContent).toBe("0:05");
  pass(9000);
  expect(onDone).toHaveBeenCalledOnce();
});
