/** A rolling page tells of each frame; after a longer pause it stands still. */
const LONGEST_FRAME = 100;

let lastScroll = Number.NEGATIVE_INFINITY;

if (typeof window !== "undefined") {
  const noteScroll = ({ timeStamp }: Event) => {
    lastScroll = timeStamp;
  };
  window.addEventListener("scroll", noteScroll, { capture: true, passive: true });
}

/** Whether a touch only stops the page that still rolls from a flick, wherever it lands. */
export function isScrollCatch(touch: TouchEvent): boolean {
  return touch.timeStamp - lastScroll < LONGEST_FRAME;
}
