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
/** In pixels per millisecond. What rolls more slowly stands still to the eye. */
const SLOWEST_ROLL = 0.1;

/** A touch and what it scrolls: first under the finger, then, after a flick, rolling on by itself. */
interface Swipe {
  press: TouchEvent;
  /** It began while the page still rolled from the swipe before, and only stops that. */
  isCatch: boolean;
  /** A finger moves nothing but what it touches. */
  mayHaveCaused: (scroll: Event) => boolean;
  lastScroll?: Event;
  /** Where the scrolls of the last moments led. */
  trail: { time: number; offset: number }[];
  /** Known once the finger is lifted, and put off by each scroll that is heard before then. */
  restsAt?: number;
}

/** The newest first, then those whose lists roll on: iOS stops a list only if that itself is touched. */
let swipes: Swipe[] = [];

if (typeof window !== "undefined") {
  const options = { capture: true, passive: true };
  window.addEventListener("touchstart", notePress, options);
  window.addEventListener("touchend", noteLift, options);
  window.addEventListener("scroll", noteScroll, options);
  window.addEventListener("scrollend", noteEnd, options);
}

/**
 * Whether a touch, when it begins, only stops what still rolls from a flick. Whoever touches something beside that, such
 * as "Back" above a list, means it.
 */
export function isScrollCatch(press: TouchEvent): boolean {
  return swipes[0]?.press === press && swipes[0].isCatch;
}

function notePress(press: TouchEvent) {
  const path = press.composedPath();
  const isTouched = ({ lastScroll }: Swipe) =>
    Boolean(lastScroll?.target && path.includes(lastScroll.target));
  // A drag that has scrolled nothing, such as that of a slider, doesn't count: a later scroll is the app's.
  const rolling = swipes.filter(
    ({ lastScroll, restsAt }) => lastScroll && restsAt !== undefined && press.timeStamp < restsAt,
  );
  const swipe = { press, isCatch: rolling.some(isTouched), mayHaveCaused: watchScrolls(press), trail: [] };
  swipes = [swipe, ...rolling.filter((each) => !isTouched(each))];
}

function noteLift(lift: TouchEvent) {
  const [latest] = swipes;
  if (!latest) return;
  const from = pressPoint(latest.press);
  const to = pressPoint(lift);
  const isSwipe = latest.lastScroll || Math.hypot(to.x - from.x, to.y - from.y) >= SHORTEST_FLICK;
  // From now: a busy page hears late of the lift, and even later of the first scroll.
  latest.restsAt = isSwipe ? performance.now() + LONGEST_PAUSE : lift.timeStamp;
}

function noteScroll(scroll: Event) {
  const swipe = swipes.find(({ mayHaveCaused }) => mayHaveCaused(scroll));
  if (!swipe) return;
  if (swipe.restsAt !== undefined) {
    // This is the app that scrolls: people may tap right after it.
    if (scroll.timeStamp > swipe.restsAt) return;
    swipe.restsAt = scroll.timeStamp + LONGEST_PAUSE;
  }
  swipe.lastScroll = scroll;
  const { scrollTop, scrollLeft } =
    (scroll.target as Document).scrollingElement ?? (scroll.target as Element);
  swipe.trail.push({ time: scroll.timeStamp, offset: scrollTop + scrollLeft });
  while (swipe.trail[1]?.time <= scroll.timeStamp - SHORTEST_AIM) swipe.trail.shift();
}

function noteEnd({ target }: Event) {
  const swipe = swipes.find(({ lastScroll }) => lastScroll?.target === target);
  if (!swipe?.lastScroll) return;
  // While the finger still lies there, only a scroll of the app's own can end.
  if (swipe.restsAt === undefined) swipe.lastScroll = undefined;
  else swipe.restsAt = swipe.lastScroll.timeStamp + (hasRolledOut(swipe) ? 0 : SHORTEST_AIM);
}

/** A page that rolls out could be aimed at before it stood still. At its end it stops at once. */
function hasRolledOut({ trail }: Swipe): boolean {
  const [from, to] = [trail[0], trail[trail.length - 1]];
  return Math.abs(to.offset - from.offset) < SLOWEST_ROLL * (to.time - from.time);
}
