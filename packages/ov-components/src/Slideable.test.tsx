import { Slideable } from "ov-components/Slideable";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger, mouse, type Place, pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";

/** Renders a row in a list that scrolls. */
function drawRow() {
  const clears: string[] = [];
  const { element } = draw(
    <div style={{ height: 300, overflowY: "auto", fontSize: 19 }}>
      <Slideable
        icon={<i />}
        primaryText="The filter is due"
        actionLabel="Clear"
        actionHandler={() => clears.push("cleared")}
      />
      <div style={{ height: 2000 }} />
    </div>,
  );
  const find = (section: string) =>
    element.querySelector(`[data-component-section="${section}"]`) as HTMLElement;
  return {
    clears,
    scrollable: element.firstElementChild as HTMLElement,
    center: centerOf(find("outer")),
    action: find("action"),
    cancel: find("cancel"),
    /** How far the row is moved to the left, in pixels. */
    offset: () => Math.abs(new DOMMatrix(find("inner").style.transform).e),
  };
}

const from = ({ x, y }: Place, right: number, down = 0) => ({ x: x + right, y: y + down });

async function slide(start: Place, ...distances: number[]) {
  await finger.down(start);
  for (const right of distances) await finger.move(from(start, right));
  await finger.up();
}

test("a mouse slides the row like a finger", async () => {
  const { center, offset } = drawRow();
  await mouse.drag(center, from(center, -80));
  expect(offset()).toBe(140);
});

test.each<[string, { isOpen: boolean; way: number[]; opens: boolean }]>([
  ["a closed row slid far to the left opens", { isOpen: false, way: [-40, -80, -200], opens: true }],
  ["a closed row slid too little goes back", { isOpen: false, way: [-30, -50], opens: false }],
  ["a closed row slid out and back closes", { isOpen: false, way: [-60, -90, -4], opens: false }],
  ["a closed row doesn't go to the right", { isOpen: false, way: [40, 80], opens: false }],
  ["an open row slid far to the right closes", { isOpen: true, way: [40, 80], opens: false }],
  ["an open row slid too little goes back", { isOpen: true, way: [30, 50], opens: true }],
])("%s", async (_case, { isOpen, way, opens }) => {
  const { center, offset } = drawRow();
  if (isOpen) await slide(center, -80);
  await slide(center, ...way);
  expect(offset()).toBe(opens ? 140 : 0);
});

test("a vertical swipe over the row scrolls the list", async () => {
  const { center, offset, scrollable } = drawRow();
  await finger.scroll(center, 100);
  await expect.poll(() => scrollable.scrollTop).toBeGreaterThan(20);
  expect(offset()).toBe(0);
});

test("both buttons close the row, and the action runs once", async () => {
  const { center, action, cancel, clears, offset } = drawRow();
  for (const button of [cancel, action]) {
    await slide(center, -80);
    await tap(button);
    expect(offset()).toBe(0);
  }
  expect(clears).toEqual(["cleared"]);
});

test("the row opens when its action gets the keyboard focus, and closes after Enter", async () => {
  const { clears, offset } = drawRow();
  await pressKey("Tab");
  expect(offset()).toBe(140);
  await pressKey("Enter");
  expect(clears).toEqual(["cleared"]);
  expect(offset()).toBe(0);
});
