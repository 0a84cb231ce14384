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
  ["typed so fast that the keys overlap", 0, type("{1>}{2>}{/1}{3>}{/2}{4>}{/3}{/4}"), "1234", 3],
  ["typed over the same code", 0, type("8309"), "8309", 3],
  ["longer than the row", 0, type("12345"), "1234", 3],
  ["corrected in the middle", 1, type("5"), "8506", 2],
  ["corrected in a box that was selected already", 1, clickAgainAndType("5"), "8506", 2],
  ["erased from the end", 3, type("{Backspace}{Backspace}"), "83", 1],
  ["left alone by a key in an empty box", 3, type("{Backspace}{Tab}{Backspace}"), "830", 2],
  ["erased forward", 2, type("{Delete}{Delete}"), "86", 0],
  ["pasted into any box", 2, paste(" 77 41\n"), "7741", 3],
  ["pasted in part", 1, paste("99"), "8996", 3],
])("a code that is %s is reported as it stands in the row", async (_, box, change, code, focused) => {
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
