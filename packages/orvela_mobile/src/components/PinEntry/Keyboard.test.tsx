import { controlTimers } from "ov-components/testing/controlTimers";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger } from "ov-components/testing/realInput";
import { expect, test, vi } from "vitest";
import { Keyboard } from "./Keyboard";

const advance = controlTimers();

test("a quick second tap on the last digit has no effect on the page that opens", async () => {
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
