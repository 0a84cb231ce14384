/**
 * Keeps the swipes that begin on an element for the app; by default up and down still scrolls the page.
 *
 * The style alone would do. But a fast swipe that only the style holds back counts in Chromium as a flick that rolls
 * on: for up to two seconds the next tap anywhere just stops it. No click comes then, and no field gets the focus.
 */
export function claimSwipes(element: HTMLElement, claimsVertical = false): () => void {
  let start: Touch | undefined;

  function notePress({ touches }: TouchEvent) {
    start = touches[0];
  }

  function claim(event: TouchEvent) {
    const [touch] = event.touches;
    const isSideways =
      start && Math.abs(touch.clientX - start.clientX) > Math.abs(touch.clientY - start.clientY);
    if (event.cancelable && (claimsVertical || isSideways)) event.preventDefault();
  }

  element.style.touchAction = claimsVertical ? "none" : "pan-y";
  element.addEventListener("touchstart", notePress, { passive: true });
  element.addEventListener("touchmove", claim, { passive: false });
  return () => {
    element.removeEventListener("touchstart", notePress);
    element.removeEventListener("touchmove", claim);
  };
}
