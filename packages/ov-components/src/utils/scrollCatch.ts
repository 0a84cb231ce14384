import { pressPoint } from "ov-components/utils/followPress";
import { watchScrolls } from "ov-components/utils/watchScrolls";

/**
 * After this many milliseconds without a scroll event, the page counts as standing still. Newer browsers report the end
 * of scrolling with the event `scrollend`, so there the time can be long enough for a slow frame.
 */
const LONGEST_PAUSE = "onscrollend" in globalThis ? 500 : 100;
/**
 * A touch within this many milliseconds after the latest scroll event was meant to stop the scrolling, since nobody
 * aims at a button so fast.
 */
const SHORTEST_AIM = 100;
/** A touch that has scrolled nothing and has moved by fewer pixels than this is a tap. */
const SHORTEST_FLICK = 10;
/** The speed below which scrolling counts as standing still, in pixels per millisecond. */
const SLOWEST_ROLL = 0.1;

/** A touch and the scrolling that it causes, first under the finger, then by momentum. */
interface Swipe {
  press: TouchEvent;
  /** Whether the touch only stops the momentum of the previous swipe. */
  isCatch: boolean;
  /** Whether this touch may have caused a scroll event. Only the elements under the finger can scroll. */
  mayHaveCaused: (scroll: Event) => boolean;
  lastScroll?: Event;
  /** The most recent scroll positions, from which the speed is calculated. */
  trail: { time: number; offset: number }[];
  /**
   * The time from which the page counts as standing still. Set when the finger is lifted, and delayed by each further
   * scroll event.
   */
  restsAt?: number;
}

/**
 * The newest touch, followed by earlier touches after which a list still scrolls on. On iOS a touch elsewhere on the
 * page doesn't stop the list.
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
 * Whether a touch only stops a list that scrolls on after a flick, and so isn't a tap. A touch beside the list, such
 * as on "Back", is a tap.
 */
export function isScrollCatch(press: TouchEvent): boolean {
  return swipes[0]?.press === press && swipes[0].isCatch;
}

function notePress(press: TouchEvent) {
  const path = press.composedPath();
  const isTouched = ({ lastScroll }: Swipe) =>
    Boolean(lastScroll?.target && path.includes(lastScroll.target));
  // Ignores earlier touches that have scrolled nothing, such as the drag of a slider. If the page scrolls after such
  // a touch, the app has started the scroll.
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
  // Counts from now, not from the release: a busy page handles the release late, and the first scroll event even
  // later.
  latest.restsAt = isSwipe ? performance.now() + LONGEST_PAUSE : lift.timeStamp;
}

function noteScroll(scroll: Event) {
  const swipe = swipes.find(({ mayHaveCaused }) => mayHaveCaused(scroll));
  if (!swipe) return;
  if (swipe.restsAt !== undefined) {
    // Ignores a scroll that the app has started, so that a touch right after it counts as a tap.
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
  // Forgets a scroll that ends while the finger is still down, since the app must have started it.
  if (swipe.restsAt === undefined) swipe.lastScroll = undefined;
  else swipe.restsAt = swipe.lastScroll.timeStamp + (hasRolledOut(swipe) ? 0 : SHORTEST_AIM);
}

/**
 * Whether the scrolling has slowed down gradually, so that the user could aim before the end. When it reaches the end
 * of a page, scrolling stops suddenly.
 */
function hasRolledOut({ trail }: Swipe): boolean {
  const [from, to] = [trail[0], trail[trail.length - 1]];
  return Math.abs(to.offset - from.offset) < SLOWEST_ROLL * (to.time - from.time);
}
