import { isScrollCatch } from "ov-components/utils/scrollCatch";

const MAX_MOVEMENT = 10;
/** Elements that need the web view's own click, which opens the keyboard or a list. */
const NATIVE_CONTROLS = "input, textarea, select, label, [contenteditable]";

/**
 * Sends a click event as soon as a touch ends. The oldest iOS web view delays its own clicks, to wait for a second
 * tap.
 */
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
    // Sets `detail` to 1, since a click with 0 would be taken for one made by a screen reader.
    const click = { bubbles: true, cancelable: true, view: window, detail: 1, clientX, clientY };
    target.dispatchEvent(new MouseEvent("click", click));
  });
}
