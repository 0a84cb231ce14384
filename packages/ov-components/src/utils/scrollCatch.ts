import { pressPoint } from "ov-components/utils/followPress";
import { watchScrolls } from "ov-components/utils/watchScrolls";

/**
 * In milliseconds. Scroll events come with every frame, so after a longer pause the page stands still. Newer browsers
 * also send `scrollend`, so there the pause can be long enough for a slow frame.
 */
const LONGEST_PAUSE = "onscrollend" in globalThis ? 500 : 100;
/**
 * In milliseconds. A touch so soon after the last scroll event was meant to stop the page: nobody aims at a button
 * faster.
 */
const SHORTEST_AIM = 100;
/** In pixels. A touch that hasn't scrolled yet and has moved less than this is a tap. */
const SHORTEST_FLICK = 10;
/** In pixels per millisecond. Slower scrolling can't be seen. */
const SLOWEST_ROLL = 0.1;

/** A touch and the scrolling that it causes, first under the finger, then by momentum. */
interface Swipe {
  press: TouchEvent;
  /** Whether the touch only stops the momentum of the previous swipe. */
  isCatch: boolean;
  /** Whether this touch may have caused a scroll event: only the elements under it can scroll. */
  mayHaveCaused: (scroll: Event) => boolean;
  lastScroll?: Event;
  /** The scroll positions of the last moments, from which the speed follows. */
  trail: { time: number; offset: number }[];
  /** When the page will stand still, known once the finger is lifted. Each further scroll event delays it. */
  restsAt?: number;
}

/**
 * The newest touch first, then the others whose lists are still scrolling: iOS stops a list only if the list itself
 * is touched.
 */
let swipes: Swipe[] = [];

if (typeof window !== "undefined") {
  const options = { capture: true, passive: true };
  window.addEventListener("touchstart", notePress, options);
  window.addEventListener("touchend", noteLift, options);
  window.addEventListener("scroll", noteScroll, options);
  window.addEventListener("scrollend", noteEnd, options);
}

/**
 * Whether a touch only stops what it touches from scrolling on after a flick, and so isn't a tap. A touch beside it,
 * such as on "Back" above a list, is one.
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
  // Counted from now, since a busy page handles the release late, and the first scroll event even later.
  latest.restsAt = isSwipe ? performance.now() + LONGEST_PAUSE : lift.timeStamp;
}

function noteScroll(scroll: Event) {
  const swipe = swipes.find(({ mayHaveCaused }) => mayHaveCaused(scroll));
  if (!swipe) return;
  if (swipe.restsAt !== undefined) {
    // The app has started this scroll. A touch right after it counts as a tap.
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
  // While the finger is still down, only a scroll that the app has started can end.
  if (swipe.restsAt === undefined) swipe.lastScroll = undefined;
  else swipe.restsAt = swipe.lastScroll.timeStamp + (hasRolledOut(swipe) ? 0 : SHORTEST_AIM);
}

/**
 * Whether the scrolling has slowed down gradually, so that the user could aim before it ended. At the end of a page
 * it stops suddenly.
 */
function hasRolledOut({ trail }: Swipe): boolean {
  const [from, to] = [trail[0], trail[trail.length - 1]];
  return Math.abs(to.offset - from.offset) < SLOWEST_ROLL * (to.time - from.time);
}
