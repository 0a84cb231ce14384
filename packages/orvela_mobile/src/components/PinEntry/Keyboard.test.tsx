import { controlTimers } from "ov-components/testing/controlTimers";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger } from "ov-components/testing/realInput";
import { expect, test, vi } from "vitest";
import { Keyboard } from "./Keyboard";

const advance = controlTimers();

test("a last digit that is tapped twice presses nothing of the page that it has opened", async () => {
  const onDigit = vi.fn();
  const { element, redraw } = draw(<Keyboard onDigit={onDigit} onBackspace={() => {}} />);
  const nine = centerOf([...element.querySelectorAll("button")][8]);
  await finger.tap(nine);
  expect(onDigit).toHaveBeenCalledWith("9");

  const onClick = vi.fn();
  redraw(
    <button type="button" onClick={onClick} style={{ position: "fixed", inset: 0 }}>
      Open the gate
    </button>,
  );
  await finger.tap(nine);
  expect(onClick).not.toHaveBeenCalled();
  advance(300);
  await finger.tap(nine);
  expect(onClick).toHaveBeenCalledOnce();
});
