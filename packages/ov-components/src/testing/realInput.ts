import { afterEach, beforeEach } from "vitest";
import { cdp } from "vitest/browser";

export interface Place {
  x: number;
  y: number;
}

// Keeps a sideways swipe from navigating the browser back, away from the tests.
const { document: page } = window.parent;
for (const element of [page.documentElement, page.body]) element.style.overscrollBehavior = "none";

beforeEach(async () => {
  // Lifts the fingers that a failed test has left on the screen.
  if (fingers.size > 0) await finger.cancel();
  // Waits for the next frame, since Chromium doesn't scroll an element that has replaced another one in the same
  // frame.
  await painted();
});

afterEach(async () => {
  if (!hasMoved) return;
  // Sends a touch that has no effect. For a second after a swipe, the browser may take the next tap for a touch that
  // stops scrolling, and send no click. This would even affect the next test file.
  await finger.down({ x: 1, y: 1 });
  await finger.cancel();
  hasMoved = false;
});

/** The shortest time between two touch events, in milliseconds. */
const EVENT_INTERVAL = 16;

/** The fingers on the screen, by their id. */
const fingers = new Map<number, Place>();
/** Whether a finger has moved in this test. The browser might then ignore the first tap of the next test. */
let hasMoved = false;
/**
 * The timestamp of the latest touch event. Events may be sent late on a busy machine, but their timestamps keep the
 * intended speed.
 */
let eventTime = 0;

/**
 * Touches that pass through the whole browser, with hit testing, scrolling and the mouse events that follow a touch.
 */
export const finger = {
  async down(place: Place, id = 0) {
    if (fingers.size === 0) {
      await painted();
      eventTime = getTime();
    }
    fingers.set(id, place);
    await sendTouch("touchStart", [...fingers]);
  },
  async move(place: Place, id = 0) {
    hasMoved = true;
    fingers.set(id, place);
    await sendTouch("touchMove", [...fingers]);
  },
  async up(id = 0) {
    const lifted = [...fingers].filter(([finger]) => finger === id);
    fingers.delete(id);
    // Names the lifted finger only if other fingers remain. A touchEnd event without points lifts every finger.
    await sendTouch("touchEnd", fingers.size > 0 ? lifted : []);
  },
  /** Keeps the finger still for `duration` milliseconds. */
  rest(duration: number) {
    eventTime += duration;
  },
  /** Cancels all touches, as the system does when it takes them for a gesture of its own. */
  async cancel() {
    fingers.clear();
    await sendTouch("touchCancel", []);
  },
  async tap(place: Place) {
    await finger.down(place);
    await finger.up();
  },
  /** Scrolls down by `distance` and stops before lifting the finger, so that the page doesn't scroll on. */
  async scroll({ x, y }: Place, distance: number) {
    await finger.down({ x, y });
    for (let moved = 10; moved <= distance; moved += 10) await finger.move({ x, y: y - moved });
    finger.rest(100);
    await finger.up();
  },
  /** Scrolls down by `distance` and lifts the finger in motion, so that the page scrolls on by itself. */
  async flick({ x, y }: Place, distance: number) {
    await finger.down({ x, y });
    for (let moved = 80; moved <= distance; moved += 80) await finger.move({ x, y: y - moved });
    await finger.up();
  },
};

export const mouse = {
  down: (place: Place, button: "left" | "right" = "left") => sendMouse("mousePressed", place, button),
  move: (place: Place) => sendMouse("mouseMoved", place, "left"),
  up: (place: Place, button: "left" | "right" = "left") => sendMouse("mouseReleased", place, button),
  async click(place: Place, button: "left" | "right" = "left") {
    await mouse.down(place, button);
    await mouse.up(place, button);
  },
  async drag(from: Place, to: Place) {
    await mouse.down(from);
    await mouse.move(to);
    await mouse.up(to);
  },
};

export async function pressKey(key: "Enter" | "Space" | "Escape" | "Tab") {
  await keyDown(key);
  await keyUp(key);
}

const KEYS = {
  Enter: { key: "Enter", code: "Enter", windowsVirtualKeyCode: 13, text: "\r" },
  Space: { key: " ", code: "Space", windowsVirtualKeyCode: 32, text: " " },
  Escape: { key: "Escape", code: "Escape", windowsVirtualKeyCode: 27, text: undefined },
  Tab: { key: "Tab", code: "Tab", windowsVirtualKeyCode: 9, text: undefined },
};

export function keyDown(key: keyof typeof KEYS) {
  // Focuses the frame of the test, since the browser sends keys to the focused frame.
  window.focus();
  return cdp().send("Input.dispatchKeyEvent", { type: "keyDown", ...KEYS[key] });
}

export function keyUp(key: keyof typeof KEYS) {
  return cdp().send("Input.dispatchKeyEvent", { type: "keyUp", ...KEYS[key], text: undefined });
}

/**
 * Dispatches a single touch event, without the other events that a browser would send. Returns false if the page has
 * called `preventDefault`.
 */
export function touch(target: Element, type: "touchstart" | "touchend", { x: clientX, y: clientY }: Place) {
  const changedTouches = [new Touch({ identifier: 1, target, clientX, clientY })];
  const targetTouches = type === "touchstart" ? changedTouches : [];
  const options = { changedTouches, targetTouches, bubbles: true, cancelable: true };
  return target.dispatchEvent(new TouchEvent(type, options));
}

/**
 * Imitates a press by VoiceOver on an iPhone: a touch, then a click without mouse events. If the page has cancelled
 * the touch, there is no click.
 */
export function pressByVoiceOver(element: HTMLElement, click = () => element.click()) {
  const place = centerOf(element);
  const isTaken = [touch(element, "touchstart", place), touch(element, "touchend", place)].every(Boolean);
  keepBusy(80);
  if (isTaken) click();
}

/** Resolves with the next event of this type, anywhere on the page. */
export function nextEvent(type: string) {
  return new Promise((resolve) => window.addEventListener(type, resolve, { capture: true, once: true }));
}

export function centerOf(element: Element): Place {
  const { left, top, width, height } = element.getBoundingClientRect();
  return { x: left + width / 2, y: top + height / 2 };
}

async function sendTouch(
  type: "touchStart" | "touchMove" | "touchEnd" | "touchCancel",
  points: [number, Place][],
) {
  const touchPoints = points.map(([id, place]) => ({ id, ...onScreen(place) }));
  eventTime += EVENT_INTERVAL;
  // Waits for the next frame, since the browser merges moves within one frame.
  do await nextFrame();
  while (getTime() < eventTime);
  await cdp().send("Input.dispatchTouchEvent", { type, touchPoints, timestamp: eventTime / 1000 });
}

const getTime = () => performance.timeOrigin + performance.now();
const nextFrame = () => new Promise(requestAnimationFrame);

/** Resolves when all changes are painted. Touches hit what is painted, even if the document has changed since then. */
export async function painted() {
  await nextFrame();
  await nextFrame();
}

function sendMouse(
  type: "mousePressed" | "mouseMoved" | "mouseReleased",
  place: Place,
  button: "left" | "right",
) {
  const buttons = type === "mouseReleased" ? 0 : { left: 1, right: 2 }[button];
  return cdp().send("Input.dispatchMouseEvent", { type, ...onScreen(place), button, buttons, clickCount: 1 });
}

/**
 * Converts a place in the test's frame to a place in the outer page, which receives the input. The frame is scaled
 * down.
 */
function onScreen({ x, y }: Place): Place {
  const frame = window.frameElement?.getBoundingClientRect();
  if (!frame) return { x, y };
  const scale = frame.width / window.innerWidth;
  return { x: frame.left + x * scale, y: frame.top + y * scale };
}

/** Blocks the page for `duration` milliseconds, so that it handles no events. */
export function keepBusy(duration: number) {
  const end = performance.now() + duration;
  while (performance.now() < end);
}
