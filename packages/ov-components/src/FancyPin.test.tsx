import { FancyPin } from "ov-components/FancyPin";
import { draw } from "ov-components/testing/draw";
import { tap } from "ov-components/testing/tap";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";

const type = (keys: string) => () => userEvent.keyboard(keys);

const clickAgainAndType = (keys: string) => async () => {
  await userEvent.click(document.activeElement as Element);
  await userEvent.keyboard(keys);
};

const paste = (text: string) => async () => {
  const clipboardData = new DataTransfer();
  clipboardData.setData("text", text);
  const event = new ClipboardEvent("paste", { clipboardData, bubbles: true, cancelable: true });
  document.activeElement?.dispatchEvent(event);
};

test.each([
  ["overlapping key presses", 0, type("{1>}{2>}{/1}{3>}{/2}{4>}{/3}{/4}"), "1234", 3],
  ["typing a PIN with the same first digits", 0, type("8309"), "8309", 3],
  ["typing too many digits", 0, type("12345"), "1234", 3],
  ["replacing a digit in the middle", 1, type("5"), "8506", 2],
  ["replacing a digit in a box that was already selected", 1, clickAgainAndType("5"), "8506", 2],
  ["erasing with Backspace", 3, type("{Backspace}{Backspace}"), "83", 1],
  ["Backspace in an empty box", 3, type("{Backspace}{Tab}{Backspace}"), "830", 2],
  ["erasing with Delete", 2, type("{Delete}{Delete}"), "86", 0],
  ["pasting a whole PIN into any box", 2, paste(" 77 41\n"), "7741", 3],
  ["pasting two digits", 1, paste("99"), "8996", 3],
])("after %s, the reported PIN is the one in the boxes", async (_, box, change, code, focused) => {
  const onChange = vi.fn();
  const values = [..."8306"];
  const { element } = draw(
    <FancyPin totalInputs={4} name="pin" label="PIN" values={values} onChange={onChange} />,
  );
  const boxes = [...element.querySelectorAll("input")];
  await tap(boxes[box]);
  await change();
  await expect.poll(() => boxes.map(({ value }) => value).join("")).toBe(code);
  expect(onChange).toHaveBeenLastCalledWith(code);
  expect(document.activeElement).toBe(boxes[focused]);
});
