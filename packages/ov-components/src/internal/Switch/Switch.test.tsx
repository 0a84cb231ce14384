import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { SlideToUnlock } from "ov-components/SlideToUnlock";
import { Tappable } from "ov-components/Tappable";
import { Toggle } from "ov-components/Toggle";
import { draw } from "ov-components/testing/draw";
import {
  centerOf,
  finger,
  mouse,
  type Place,
  pressByVoiceOver,
  pressKey,
} from "ov-components/testing/realInput";
import { afterTap } from "ov-components/testing/tap";
import type { ReactNode } from "react";
import { expect, test } from "vitest";

type DrawControl = (checked: boolean, onChange: (checked: boolean) => void) => ReactNode;

/** Renders a control on a page that scrolls. The control's parent applies each requested change, unless `isRefused`. */
function drawOnPage(drawControl: DrawControl, { checked = false, isRefused = false } = {}) {
  const reports: boolean[] = [];
  const handleChange = (newChecked: boolean) => {
    reports.push(newChecked);
    if (!isRefused) checked = newChecked;
    redraw();
  };
  const page = () => (
    <ScrollableDiv style={{ height: 400 }}>
      <div style={{ margin: "150px 60px" }}>{drawControl(checked, handleChange)}</div>
      <div style={{ height: 2000 }} />
    </ScrollableDiv>
  );
  const drawn = draw(page());
  const redraw = () => drawn.redraw(page());
  const find = (section: string) =>
    drawn.element.querySelector(`[data-component-section="${section}"]`) as HTMLElement;

  const scrollable = drawn.element.firstElementChild as HTMLElement;
  const handle = find("handle");
  return {
    reports,
    scrollable,
    handle,
    center: centerOf(handle),
    trackCenter: centerOf(find("background")),
    redraw,
    remove: () => drawn.redraw(<ScrollableDiv>Another page</ScrollableDiv>),
    /** The position to which the handle moves, in pixels from the left end of the switch. */
    position: () => new DOMMatrix(handle.style.transform).e,
    canScroll: () => getComputedStyle(scrollable).overflowY === "auto",
  };
}

const drawToggle: DrawControl = (checked, onChange) => <Toggle checked={checked} onChange={onChange} />;
const from = ({ x, y }: Place, right: number, down = 0) => ({ x: x + right, y: y + down });

type Act = (page: ReturnType<typeof drawOnPage>) => Promise<unknown>;

const slide =
  (...distances: number[]): Act =>
  async ({ center }) => {
    await finger.down(center);
    for (const right of distances) await finger.move(from(center, right));
    await finger.up();
  };

const push =
  (right: number, down: number, pause = 0): Act =>
  async ({ center }) => {
    await finger.down(center);
    for (let part = 0.1; part < 1.05; part += 0.1) {
      await finger.move(from(center, right * part, down * part));
      finger.rest(pause);
    }
    await finger.up();
  };

const scroll =
  (right: number, down: number, pause = 0): Act =>
  async (page) => {
    await push(right, down, pause)(page);
    await expect.poll(() => page.scrollable.scrollTop).toBeGreaterThan(20);
  };

const press =
  (key: "Enter" | "Space"): Act =>
  ({ handle }) => {
    handle.focus();
    return pressKey(key);
  };

// The switch is off and its handle can move by 22 px. Tests the mouse before fingers, since controls ignore mouse
// events for a second after a touch.
test.each<[string, boolean[], Act]>([
  ["the mouse drags it beyond the middle", [true], ({ center }) => mouse.drag(center, from(center, 18))],
  ["the mouse drops it before the middle", [], ({ center }) => mouse.drag(center, from(center, 10))],
  ["the mouse clicks it", [true], ({ center }) => mouse.click(center)],
  ["the right mouse button clicks it", [], ({ center }) => mouse.click(center, "right")],
  ["the mouse clicks the track", [true], ({ trackCenter }) => mouse.click(from(trackCenter, 10))],
  ["a finger taps it", [true], ({ center }) => finger.tap(center)],
  ["a finger taps the track", [true], ({ trackCenter }) => finger.tap(from(trackCenter, 10))],
  ["its handle moves under a finger on the track", [true, false], switchUnderFinger],
  ["a finger slides it to the other side", [true], slide(8, 18, 120)],
  ["a finger slides it there and back", [], slide(20, 40, 20, 9)],
  ["a scroll of the page starts on it", [], scroll(0, -160, 25)],
  ["a diagonal scroll of the page starts on it", [], scroll(70, -90, 25)],
  ["a flick of the page starts on it", [], scroll(0, -160)],
  ["a finger pulls it down at the top of the page", [], push(0, 90)],
  ["the system cancels the touch", [], slideAndCancel],
  ["a second finger taps the track while it slides", [true], slideWithSecondFinger],
  ["Enter is pressed", [true], press("Enter")],
  ["Space is pressed", [true], press("Space")],
  ["a screen reader clicks it", [true], async ({ handle }) => handle.click()],
  ["a screen reader clicks it twice", [true, false], clickTwice],
  ["VoiceOver presses it on an iPhone", [true], async ({ handle }) => pressByVoiceOver(handle)],
])("when %s, a toggle reports %j", async (_case, expected, act) => {
  const page = drawOnPage(drawToggle);
  await act(page);
  await afterTap();

  expect(page.reports).toEqual(expected);
  expect(page.position()).toBe(expected.at(-1) ? 22 : 0);
  expect(page.canScroll()).toBe(true);
});

/**
 * Switches while a finger is on the track, so that the handle moves under this finger. In the app this happens if the
 * user taps twice quickly: the first tap still moves the handle during the second one.
 */
async function switchUnderFinger({ handle, trackCenter }: { handle: HTMLElement; trackCenter: Place }) {
  const end = from(trackCenter, 15);
  await finger.down(end);
  handle.click();
  await expect.poll(() => document.elementFromPoint(end.x, end.y)).toBe(handle);
  await finger.up();
}

async function clickTwice({ handle }: { handle: HTMLElement }) {
  handle.click();
  await afterTap();
  handle.click();
}

async function slideAndCancel({ center }: { center: Place }) {
  await finger.down(center);
  await finger.move(from(center, 40));
  await finger.cancel();
}

async function slideWithSecondFinger({ center, trackCenter }: { center: Place; trackCenter: Place }) {
  await finger.down(center);
  await finger.move(from(center, 40));
  await finger.down(from(trackCenter, -10), 1);
  await finger.up(1);
  await finger.up();
}

test.each<[string, boolean[], Act]>([
  ["a finger taps the handle", [], ({ center }) => finger.tap(center)],
  ["a finger taps the track", [], ({ trackCenter }) => finger.tap(trackCenter)],
  ["the handle stops just before the middle", [], slide(-40, -110)],
  ["the handle passes the middle", [false], slide(-40, -130)],
  ["Enter is pressed", [false], press("Enter")],
  ["a screen reader clicks it", [false], async ({ handle }) => handle.click()],
  ["VoiceOver presses it on an iPhone", [false], async ({ handle }) => pressByVoiceOver(handle)],
])("when %s, a locked `SlideToUnlock` reports %j", async (_case, expected, act) => {
  const page = drawOnPage((locked, onChange) => <SlideToUnlock locked={locked} onChange={onChange} />, {
    checked: true,
  });
  const lockedPosition = page.position();
  await act(page);
  await afterTap();

  expect(page.reports).toEqual(expected);
  expect(page.position()).toBe(expected.length ? 1 : lockedPosition);
});

test("a disabled toggle ignores mouse and fingers, and Tab doesn't focus it", async () => {
  const page = drawOnPage((checked, onChange) => <Toggle disabled checked={checked} onChange={onChange} />);
  await mouse.drag(page.center, from(page.center, 20));
  await finger.tap(page.center);
  await finger.tap(from(page.trackCenter, 10));
  await slide(20)(page);
  await pressKey("Tab");
  await afterTap();
  expect(page.reports).toEqual([]);
  expect(document.activeElement).not.toBe(page.handle);
});

test("a tap on a toggle doesn't take the focus from a text field", async () => {
  const { element } = draw(<input />);
  const page = drawOnPage(drawToggle);
  element.querySelector("input")?.focus();
  await finger.tap(page.center);
  await afterTap();
  expect(page.reports).toEqual([true]);
  expect(document.activeElement).toBe(element.querySelector("input"));
});

test("a toggle moves back if its parent refuses the change", async () => {
  const page = drawOnPage(drawToggle, { isRefused: true });
  await slide(20)(page);
  expect(page.reports).toEqual([true]);
  expect(page.position()).toBe(0);
});

test("a render during a drag doesn't move the handle away from the finger", async () => {
  const page = drawOnPage(drawToggle);
  await finger.down(page.center);
  await finger.move(from(page.center, 40));
  await expect.poll(() => page.position()).toBe(22);
  page.redraw();
  expect(page.position()).toBe(22);
  await finger.up();
  expect(page.reports).toEqual([true]);
});

test.each<[string, (page: ReturnType<typeof drawOnPage>, disable: () => void) => void]>([
  ["removed", (page) => page.remove()],
  ["disabled", (_, disable) => disable()],
])("pages can scroll again after a toggle was %s during a drag", async (_case, end) => {
  let isDisabled = false;
  const page = drawOnPage((checked, onChange) => (
    <Toggle checked={checked} onChange={onChange} disabled={isDisabled} />
  ));
  await finger.down(page.center);
  await finger.move(from(page.center, 40));
  await expect.poll(page.canScroll).toBe(false);

  end(page, () => {
    isDisabled = true;
    page.redraw();
  });
  await expect.poll(page.canScroll).toBe(true);
  await finger.up();
  expect(page.reports).toEqual([]);
});

test.each<[string, Act]>([
  ["tapped", ({ center }) => finger.tap(center)],
  ["dragged a little past the middle", slide(40, 14)],
])("in a row that handles taps itself, a toggle that is %s changes once", async (_case, act) => {
  const page = drawOnPage((checked, onChange) => (
    <Tappable onTap={() => onChange(!checked)}>
      {({ tapTargetRefHandler }) => (
        <div ref={tapTargetRefHandler}>
          <Toggle checked={checked} onChange={onChange} changeOnTap={false} />
        </div>
      )}
    </Tappable>
  ));
  await act(page);
  await afterTap();
  expect(page.reports).toEqual([true]);
});
