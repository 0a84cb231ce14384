import { watchScrolls } from "ov-components/utils/watchScrolls";

/**
 * A page that is scrolled tells of each frame; after a longer pause it stands still. Newer browsers tell of the end
 * too, so a slow frame needn't be taken for it.
 */
const LONGEST_PAUSE = "onscrollend" in globalThis ? 500 : 100;

/** Whether the latest touch may have caused a scroll: a finger moves nothing but what it touches. */
let mayBeByTouch = (_scroll: Event) => false;
/** Of the touch that is under way, or was the latest. */
let lastScroll: { element: Node; time: number } | undefined;
/** What rolls on by itself after a flick, and until when at the least. */
let roll: { element: Node; end: number } | undefined;

if (typeof window !== "undefined") {
  const options = { capture: true, passive: true };
  window.addEventListener("scroll", noteScroll, options);
  window.addEventListener("scrollend", noteEnd, options);
  window.addEventListener("touchstart", notePress, options);
  window.addEventListener("touchend", noteLift, options);
}

/** Whether a touch only stops the page that still rolls from a flick, wherever it lands. */
export function isScrollCatch(touch: TouchEvent): boolean {
  return roll !== undefined && touch.timeStamp < roll.end && roll.element.isConnected;
}

function notePress(touch: Event) {
  mayBeByTouch = watchScrolls(touch);
  lastScroll = undefined;
}

function noteLift({ timeStamp }: Event) {
  if (!lastScroll || timeStamp - lastScroll.time > LONGEST_PAUSE) return;
  // From now: in a slow frame the lift is heard late, and the roll even later.
  roll = { element: lastScroll.element, end: performance.now() + LONGEST_PAUSE };
}

/** Scrolling that the app does by itself isn't part of a roll: people may tap right after it. */
function noteScroll(event: Event) {
  const { timeStamp } = event;
  const element = event.target as Node;
  if (mayBeByTouch(event)) lastScroll = { element, time: timeStamp };
  if (roll?.element === element && timeStamp < roll.end) roll.end = timeStamp + LONGEST_PAUSE;
}

function noteEnd({ target, timeStamp }: Event) {
  if (lastScroll?.element === target) lastScroll = undefined;
  if (roll?.element === target) roll.end = timeStamp;
}
