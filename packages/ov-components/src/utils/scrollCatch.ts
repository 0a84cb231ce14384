/** A rolling page tells of each frame; after a longer pause it stands still. */
const LONGEST_FRAME = 100;

let lastScroll = Number.NEGATIVE_INFINITY;
/** The latest moment at which the page rolled on by itself after a flick. */
let lastRoll = Number.NEGATIVE_INFINITY;

if (typeof window !== "undefined") {
  const options = { capture: true, passive: true };
  window.addEventListener("scroll", noteScroll, options);
  window.addEventListener("touchend", noteLift, options);
}

/** Whether a touch only stops the page that still rolls from a flick, wherever it lands. */
export function isScrollCatch(touch: TouchEvent): boolean {
  return touch.timeStamp - lastRoll < LONGEST_FRAME;
}

function noteLift({ timeStamp }: Event) {
  if (timeStamp - lastScroll < LONGEST_FRAME) lastRoll = timeStamp;
}

/** Scrolling that the app does by itself isn't part of a roll: people may tap right after it. */
function noteScroll({ timeStamp }: Event) {
  lastScroll = timeStamp;
  if (timeStamp - lastRoll < LONGEST_FRAME) lastRoll = timeStamp;
}
