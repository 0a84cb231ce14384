import { draw } from "ov-components/testing/draw";
import {
  centerOf,
  finger,
  mouse,
  type Place,
  pressByVoiceOver,
  pressKey,
} from "ov-components/testing/realInput";
import { TouchTap } from "ov-components/utils/touchTap";
import { expect, test } from "vitest";

/** Renders two keys of a keypad. Returns the typed digits and the places of the keys. */
function drawKeypad() {
  const typed: string[] = [];
  const { element } = draw(
    ["1", "2"].map((digit) => (
      <TouchTap key={digit} onTap={() => typed.push(digit)}>
        {({ tapTargetRefHandler }) => (
          <button type="button" ref={tapTargetRefHandler} style={{ width: 100, height: 100 }}>
            {digit}
          </button>
        )}
      </TouchTap>
    )),
  );
  const [one, two] = [...element.querySelectorAll("button")].map(centerOf);
  return { typed, one, two };
}

test.each<[string, string, (one: Place, two: Place) => Promise<unknown>]>([
  [
    "a mouse",
    "12",
    async (one, two) => {
      await mouse.click(one);
      await mouse.click(two);
    },
  ],
  [
    "a finger that taps the same key very quickly",
    "1111",
    async (one) => {
      for (let tap = 0; tap < 4; tap++) await finger.tap(one);
    },
  ],
  [
    "pressing a second key before the first one is released",
    "12",
    async (one, two) => {
      await finger.down(one);
      await finger.down(two, 1);
      await finger.up();
      await finger.up(1);
    },
  ],
  [
    "a long press",
    "",
    async (one) => {
      await finger.down(one);
      finger.rest(550);
      await finger.up();
    },
  ],
  [
    "a finger that taps a disabled key and then another one",
    "2",
    async (one, two) => {
      document.querySelector("button")?.setAttribute("disabled", "");
      await finger.tap(one);
      await finger.tap(two);
    },
  ],
  [
    "a finger that slides over a key",
    "",
    async ({ x, y }) => {
      await finger.down({ x, y });
      await finger.move({ x: x + 25, y });
      await finger.up();
    },
  ],
])('%s types "%s"', async (_situation, expected, act) => {
  const { typed, one, two } = drawKeypad();
  await act(one, two);
  expect(typed.join("")).toBe(expected);
});

test("Enter types the digit of the focused key", async () => {
  const { typed } = drawKeypad();
  await pressKey("Tab");
  await pressKey("Enter");
  expect(typed).toEqual(["1"]);
});

test("VoiceOver on an iPhone types a digit once", async () => {
  const { typed } = drawKeypad();
  // Simulates VoiceOver during a real key press, since only a real key press creates a trusted click. The click
  // follows the "keypress" event.
  window.addEventListener("keypress", ({ target }) => pressByVoiceOver(target as HTMLElement, () => {}), {
    once: true,
  });
  await pressKey("Tab");
  await pressKey("Enter");
  expect(typed).toEqual(["1"]);
});
