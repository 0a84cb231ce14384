import { Checkbox } from "ov-components/Checkbox";
import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { simpleActiveBackgroundColor, Tappable } from "ov-components/Tappable";
import { draw } from "ov-components/testing/draw";
import {
  centerOf,
  finger,
  keepBusy,
  keyDown,
  keyUp,
  mouse,
  nextEvent,
  type Place,
  painted,
  pressByVoiceOver,
  pressKey,
  touch,
} from "ov-components/testing/realInput";
import { afterTap } from "ov-components/testing/tap";
import { enqueueIn } from "ov-components/utils/enqueueIn";
import { sleep } from "ov-components/utils/sleep";
import { TouchTap } from "ov-components/utils/touchTap";
import type { ComponentProps } from "react";
import { expect, onTestFinished, test, vi } from "vitest";

/** Renders a button on a page that scrolls, beside another button. */
function drawTarget(options: Omit<ComponentProps<typeof Tappable>, "children">) {
  const { element } = draw(
    <div style={{ height: 300, overflowY: "auto" }}>
      <Tappable {...options}>
        {({ active, tapTargetRefHandler }) => (
          <button
            type="button"
            ref={tapTargetRefHandler}
            aria-pressed={active}
            style={{
              margin: 60,
              width: 160,
              height: 120,
              backgroundColor: simpleActiveBackgroundColor(active),
            }}
          >
            <span>Apply</span>
          </button>
        )}
      </Tappable>
      <div style={{ height: 2000 }}>Other things</div>
    </div>,
  );
  return element.querySelector("button") as HTMLButtonElement;
}

type Act = (button: HTMLButtonElement, center: Place) => Promise<unknown>;

const right = ({ x, y }: Place, distance: number) => ({ x: x + distance, y });

const press =
  (key: "Enter" | "Space"): Act =>
  (button) => {
    button.focus();
    return pressKey(key);
  };

const slideFinger =
  (distance: number): Act =>
  async (_, center) => {
    await finger.down(center);
    await finger.move(right(center, distance));
    await finger.up();
  };

/** Taps with a second finger, `distance` pixels to the right of the first finger, which stays on the button. */
const addFinger =
  (distance: number): Act =>
  async (_, center) => {
    await finger.down(center);
    await finger.down(right(center, distance), 1);
    await finger.up(1);
    await finger.up();
  };

// Tests the mouse before fingers, since controls ignore mouse events for a second after a touch.
test.each<[string, number, Act]>([
  ["a mouse click", 1, (_, center) => mouse.click(center)],
  ["a click with the right mouse button", 0, (_, center) => mouse.click(center, "right")],
  ["a mouse button released outside", 0, (_, center) => mouse.drag(center, right(center, 110))],
  ["a mouse press that the browser turns into a drag", 0, beginBrowserDrag],
  ["a finger's tap", 1, (_, center) => finger.tap(center)],
  ["a finger lifted outside", 0, slideFinger(110)],
  ["a finger that slides over the button", 0, slideFinger(30)],
  ["a scroll that begins on the button", 0, (_, center) => finger.scroll(center, 80)],
  ["a finger on the button and one beside it", 1, addFinger(120)],
  ["two fingers on the button", 1, addFinger(20)],
  ["Enter", 1, press("Enter")],
  ["Space", 1, press("Space")],
  ["a key pressed elsewhere and released on the button", 0, moveFocusByKey],
  ["a screen reader's click without a press", 1, async (button) => button.click()],
  ["a screen reader's click right after Tab", 1, clickAfterTab],
  ["VoiceOver on an iPhone", 1, async (button) => pressByVoiceOver(button)],
  ["VoiceOver with a delayed click", 1, pressByLateVoiceOver],
  ["a finger on a disabled button", 0, tapDisabled],
])("%s causes this number of taps: %i", async (_situation, expectedTaps, act) => {
  const onTap = vi.fn();
  const button = drawTarget({ onTap });

  await act(button, centerOf(button));
  await afterTap();

  expect(onTap).toHaveBeenCalledTimes(expectedTaps);
  expect(button.getAttribute("aria-pressed")).toBe("false");
});

async function pressByLateVoiceOver(button: HTMLButtonElement) {
  pressByVoiceOver(button, () => {});
  await sleep(450);
  button.click();
}

/**
 * Presses the mouse on the button and simulates that the browser drags the button, as it does with links. The browser
 * then sends no mouseup event.
 */
async function beginBrowserDrag(button: HTMLButtonElement, center: Place) {
  await mouse.down(center);
  await expect.poll(() => button.getAttribute("aria-pressed")).toBe("true");
  button.dispatchEvent(new DragEvent("dragstart", { bubbles: true }));
}

async function moveFocusByKey(button: HTMLButtonElement) {
  await keyDown("Enter");
  button.focus();
  await keyUp("Enter");
}

async function clickAfterTab(button: HTMLButtonElement) {
  button.focus();
  await keyUp("Tab");
  button.click();
}

async function tapDisabled(button: HTMLButtonElement, center: Place) {
  button.disabled = true;
  await finger.tap(center);
}

test.each(["Enter", "Space"] as const)("%s calls `onTap` once, even if that takes long", async (key) => {
  const onTap = vi.fn(() => keepBusy(80));
  await press(key)(drawTarget({ onTap }), { x: 0, y: 0 });
  await afterTap();
  expect(onTap).toHaveBeenCalledOnce();
});

test.each([
  ["each counts", () => {}, 4],
  ["only the first counts if it opens something over the button", openQuestion, 1],
])("when taps come faster than a busy page handles them, %s", async (_, act, count) => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  // Runs the remaining timers after the test. They remove the invisible element that blocks a second tap.
  onTestFinished(() => void vi.runAllTimers().useRealTimers());
  const onTap = vi.fn(act);
  const center = centerOf(drawTarget({ onTap }));
  for (let tap = 0; tap < 4; tap++) {
    await finger.tap(center);
    finger.rest(60);
  }
  await afterTap();
  expect(onTap).toHaveBeenCalledTimes(count);
});

function openQuestion() {
  draw(<div style={{ position: "fixed", inset: 0, zIndex: 1 }}>Apply to others too?</div>);
}

test("Space taps a control that isn't a native button, without scrolling the page", async () => {
  const onTap = vi.fn();
  const { element } = draw(
    <ScrollableDiv style={{ height: 300 }}>
      <Checkbox onTap={onTap} />
      <div style={{ height: 2000 }} />
    </ScrollableDiv>,
  );
  element.querySelector<HTMLElement>("[role=checkbox]")?.focus();
  await pressKey("Space");
  await sleep(200);
  expect(onTap).toHaveBeenCalledOnce();
  expect(element.firstElementChild?.scrollTop).toBe(0);
});

test("touches and mouse clicks count, but not the clicks that the browser adds after a touch", async () => {
  const onTap = vi.fn();
  const center = centerOf(drawTarget({ onTap, needsTrustedTap: true }));

  await finger.tap(center);
  await finger.tap(center);
  await sleep(1100);
  expect(onTap).toHaveBeenCalledTimes(2);

  await mouse.click(center);
  expect(onTap).toHaveBeenCalledTimes(3);
});

const push = [380, 300, 220, 140];

test.each([
  ["doesn't tap a button", Tappable, push],
  ["doesn't type on a keypad", TouchTap, push],
  ["doesn't tap a button, even if the swipe had changed direction", Tappable, [140, 260, ...push]],
])("a touch that stops a scrolling page %s", async (_, Target, heights) => {
  const onTap = vi.fn();
  const { element } = draw(
    <div style={{ height: 400, overflowY: "auto" }}>
      <Target onTap={onTap}>
        {({ tapTargetRefHandler }) => (
          <button type="button" ref={tapTargetRefHandler} style={{ width: 200, height: 9000 }}>
            Unlock
          </button>
        )}
      </Target>
    </div>,
  );
  const place = { x: 100, y: 200 };
  const page = element.firstElementChild as HTMLElement;
  page.scrollTop = 1000;

  await finger.down({ x: 100, y: heights[0] });
  for (const y of heights.slice(1)) await finger.move({ x: 100, y });
  await finger.up();
  await expect.poll(() => page.scrollTop).toBeGreaterThan(1240);
  const end = nextEvent("scrollend");
  await finger.tap(place);
  await end;
  await afterTap();
  expect(onTap).not.toHaveBeenCalled();

  page.scrollBy(0, 50);
  await new Promise(requestAnimationFrame);
  await finger.tap(place);
  await afterTap();
  expect(onTap, "a tap right after the app has scrolled").toHaveBeenCalledOnce();
});

test.each([
  ["the first scroll event of a flick", "scroll", "smooth"],
  // Stops suddenly, as at the end of a page. After a slow end the touch would be a tap.
  ["a scroll that has ended suddenly", "scrollend", "instant"],
] as const)("a touch right after %s doesn't count as a tap", async (_, moment, behavior) => {
  const onTap = vi.fn();
  const button = drawTarget({ onTap });
  const page = button.parentElement as HTMLElement;
  const center = centerOf(button);
  touch(button, "touchstart", center);
  touch(button, "touchend", { x: center.x, y: center.y - 80 });
  const reached = nextEvent(moment);
  page.scrollTo({ top: 40, behavior });
  await reached;
  touch(button, "touchstart", center);
  touch(button, "touchend", center);
  await afterTap();
  expect(onTap).not.toHaveBeenCalled();
});

test("a touch on a list that is still scrolling isn't a tap, even if a button beside the list was tapped meanwhile", async () => {
  const onTap = vi.fn();
  const onTapBeside = vi.fn();
  const button = drawTarget({ onTap });
  const beside = drawTarget({ onTap: onTapBeside });
  const [center, centerBeside] = [centerOf(button), centerOf(beside)];
  touch(button, "touchstart", center);
  touch(button, "touchend", { x: center.x, y: center.y - 80 });
  const scroll = nextEvent("scroll");
  button.parentElement?.scrollTo({ top: 1500, behavior: "smooth" });
  await scroll;
  touch(beside, "touchstart", centerBeside);
  touch(beside, "touchend", centerBeside);
  await nextEvent("scroll");
  touch(button, "touchstart", center);
  touch(button, "touchend", center);
  await afterTap();
  expect([onTapBeside.mock.calls.length, onTap.mock.calls.length]).toEqual([1, 0]);
});

test("taps count while the app scrolls another element", async () => {
  const onTap = vi.fn();
  const button = drawTarget({ onTap });
  const { element } = draw(
    <div style={{ height: 50, overflowY: "auto" }}>
      <div style={{ height: 9000 }}>The week</div>
    </div>,
  );
  const place = centerOf(button);
  for (const top of [3000, 6000]) {
    const scroll = nextEvent("scroll");
    await finger.down(place);
    element.firstElementChild?.scrollTo({ top, behavior: "smooth" });
    await scroll;
    await finger.up();
    await afterTap();
  }
  expect(onTap).toHaveBeenCalledTimes(2);
});

test("taps count beside a list that is still scrolling, and on the list once it has stopped", async () => {
  const onTap = vi.fn();
  const beside = centerOf(drawTarget({ onTap }));
  const { element } = draw(
    <div style={{ height: 300, overflowY: "auto" }}>
      <Tappable onTap={onTap}>
        {({ tapTargetRefHandler }) => (
          <button type="button" ref={tapTargetRefHandler} style={{ width: 200, height: 9000 }}>
            Events
          </button>
        )}
      </Tappable>
    </div>,
  );
  const list = centerOf(element.firstElementChild as Element);
  const end = nextEvent("scrollend");
  await finger.flick({ ...list, y: list.y + 100 }, 240);
  await finger.tap(beside);
  await end;
  await afterTap();
  expect(onTap).toHaveBeenCalledOnce();

  const nextEnd = nextEvent("scrollend");
  await finger.flick({ ...list, y: list.y + 100 }, 240);
  await nextEnd;
  await finger.tap(list);
  await afterTap();
  expect(onTap).toHaveBeenCalledTimes(2);
});

test("a tap counts even if the end of the previous touch was never reported", async () => {
  const onTap = vi.fn();
  const button = drawTarget({ onTap });
  touch(button, "touchstart", centerOf(button));
  await finger.tap(centerOf(button));
  await afterTap();
  expect(onTap).toHaveBeenCalledOnce();
});

test("taps count even if the browser reports an earlier scroll by the app only after the touch has begun", async () => {
  const onTap = vi.fn();
  const button = drawTarget({ onTap });
  for (const top of [20, 40]) {
    button.parentElement?.scrollTo({ top });
    const center = centerOf(button);
    touch(button, "touchstart", center);
    await painted();
    touch(button, "touchend", center);
    await afterTap();
  }
  expect(onTap).toHaveBeenCalledTimes(2);
});

test("a button looks pressed from the touch until the promise of `holdActiveUntil` is settled", async () => {
  let finish = () => {};
  const work = new Promise<void>((_, reject) => {
    finish = () => reject(new Error("The server didn't answer"));
  });
  const button = drawTarget({ holdActiveUntil: () => work });
  const isPressed = () => button.getAttribute("aria-pressed") === "true";

  await finger.down(centerOf(button));
  await expect.poll(isPressed).toBe(true);
  await finger.up();
  await afterTap();
  expect(isPressed()).toBe(true);

  finish();
  await expect.poll(isPressed).toBe(false);
});

test.each([
  ["opened at once", {}, 0],
  ["opened after 10 ms", { holdActiveUntil: async () => {} }, 10],
])("the second of two quick taps doesn't press a button that the first %s", async (_, options, delay) => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  const onTap = vi.fn();
  const drawPage = (name: string, options: Omit<ComponentProps<typeof Tappable>, "children">) => (
    <Tappable key={name} {...options}>
      {({ tapTargetRefHandler }) => (
        <button type="button" ref={tapTargetRefHandler} style={{ width: 200, height: 200 }}>
          {name}
        </button>
      )}
    </Tappable>
  );
  const warmer = drawPage("Warmer", { onTap });
  const open = () => (delay ? enqueueIn(() => redraw(warmer), delay) : redraw(warmer));
  const { element, redraw } = draw(drawPage("Lobby", { onTap: open, ...options }));
  const place = centerOf(element.querySelector("button") as Element);
  const tapPlace = () => finger.tap(place).then(afterTap);

  await tapPlace();
  expect(element.textContent).toBe("Warmer");
  await tapPlace();
  expect(onTap).not.toHaveBeenCalled();

  vi.advanceTimersByTime(300);
  await tapPlace();
  expect(onTap).toHaveBeenCalledOnce();
});

test("with `needsTrustedTap`, `onTap` is called during the touch event, otherwise after it", async () => {
  const heardDuring: (string | undefined)[] = [];
  const onTap = () => heardDuring.push(window.event?.type);

  await finger.tap(centerOf(drawTarget({ onTap, needsTrustedTap: true })));
  await finger.tap(centerOf(drawTarget({ onTap })));
  await afterTap();
  expect(heardDuring).toEqual(["touchend", undefined]);
});

test("a tap is ignored if its button unmounts before `onTap` is called", async () => {
  const onTap = vi.fn();
  const view = (
    <Tappable onTap={onTap}>
      {(target) => (
        <button type="button" ref={target.tapTargetRefHandler}>
          Apply
        </button>
      )}
    </Tappable>
  );
  const { element, redraw } = draw(view);

  window.addEventListener("touchend", () => redraw(null), { once: true });
  await finger.tap(centerOf(element.querySelector("button") as Element));
  await afterTap();
  expect(onTap).not.toHaveBeenCalled();
});
