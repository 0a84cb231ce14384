/**
 * Keeps swipes that begin on `element` from scrolling the page. By default, this applies only to sideways swipes.
 * Returns a function that allows scrolling again.
 *
 * The style `touch-action` alone isn't enough. After a fast swipe that only the style has stopped, Chromium still
 * acts as if the page were scrolling: for up to two seconds the next tap anywhere gives no click and focuses no
 * field.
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
