import { pressPoint } from "ov-components/utils/followPress";
import { watchScrolls } from "ov-components/utils/watchScrolls";

/**
 * A page that is scrolled tells of each frame; after a longer pause it stands still. Newer browsers tell of the end
 * too, so a slow frame needn't be taken for it.
 */
const LONGEST_PAUSE = "onscrollend" in globalThis ? 500 : 100;
/** In milliseconds. A finger that lands this soon after the last scroll was on its way to stop the page: nobody aims faster. */
const SHORTEST_AIM = 100;
/** In pixels. A finger that has scrolled nothing yet and is lifted closer to where it was pressed only taps. */
const SHORTEST_FLICK = 10;

/** A touch and what it scrolls: first under the finger, then, after a flick, rolling on by itself. */
interface Swipe {
  press: TouchEvent;
  /** It began while the page still rolled from the swipe before, and only stops that. */
  isCatch: boolean;
  /** A finger moves nothing but what it touches. */
  mayHaveCaused: (scroll: Event) => boolean;
  lastScroll?: Event;
  /** Known once the finger is lifted, and put off by each scroll that is heard before then. */
  restsAt?: number;
}

let latest: Swipe | undefined;

if (typeof window !== "undefined") {
  const options = { capture: true, passive: true };
  window.addEventListener("touchstart", notePress, options);
  window.addEventListener("touchend", noteLift, options);
  window.addEventListener("scroll", noteScroll, options);
  window.addEventListener("scrollend", noteEnd, options);
}

/** Whether a touch, when it begins, only stops the page that still rolls from a flick, wherever it lands. */
export function isScrollCatch(press: TouchEvent): boolean {
  return latest?.press === press && latest.isCatch;
}

function notePress(press: TouchEvent) {
  latest = { press, isCatch: isRolling(press.timeStamp), mayHaveCaused: watchScrolls(press) };
}

function isRolling(time: number): boolean {
  if (!latest?.lastScroll || latest.restsAt === undefined) return false;
  return time < latest.restsAt && (latest.lastScroll.target as Node).isConnected;
}

function noteLift(lift: TouchEvent) {
  if (!latest) return;
  const from = pressPoint(latest.press);
  const to = pressPoint(lift);
  const isSwipe = latest.lastScroll || Math.hypot(to.x - from.x, to.y - from.y) >= SHORTEST_FLICK;
  // From now: a busy page hears late of the lift, and even later of the first scroll.
  latest.restsAt = isSwipe ? performance.now() + LONGEST_PAUSE : lift.timeStamp;
}

function noteScroll(scroll: Event) {
  if (!latest?.mayHaveCaused(scroll)) return;
  if (latest.restsAt !== undefined) {
    // This is the app that scrolls: people may tap right after it.
    if (scroll.timeStamp > latest.restsAt) return;
    latest.restsAt = scroll.timeStamp + LONGEST_PAUSE;
  }
  latest.lastScroll = scroll;
}

function noteEnd({ target }: Event) {
  if (latest?.lastScroll?.target !== target) return;
  // While the finger still lies there, only a scroll of the app's own can end.
  if (latest.restsAt === undefined) latest.lastScroll = undefined;
  else latest.restsAt = latest.lastScroll.timeStamp + SHORTEST_AIM;
}
