import { isScrollCatch } from "ov-components/utils/scrollCatch";

const MAX_MOVEMENT = 10;
/** They need the web view's own click, to open the keyboard or a list. */
const NATIVE_CONTROLS = "input, textarea, select, label, [contenteditable]";

/** The oldest iOS web view holds each click back in case a second tap follows: clicks at the end of the touch. */
export function attachFastClick(element: HTMLElement): void {
  let start: Touch | undefined;

  element.addEventListener(
    "touchstart",
    (event) => {
      start = event.touches.length === 1 && !isScrollCatch(event) ? event.touches[0] : undefined;
    },
    { passive: true },
  );

  element.addEventListener("touchend", (event) => {
    const [end] = event.changedTouches;
    const target = event.target as Element;
    const hasMoved =
      !start || Math.hypot(end.clientX - start.clientX, end.clientY - start.clientY) > MAX_MOVEMENT;
    if (hasMoved || !event.cancelable || target.closest(NATIVE_CONTROLS)) return;
    event.preventDefault();
    const { clientX, clientY } = end;
    // Without the detail it would count as one of a screen reader, which controls obey at once.
    const click = { bubbles: true, cancelable: true, view: window, detail: 1, clientX, clientY };
    target.dispatchEvent(new MouseEvent("click", click));
  });
}
