/** Browsers repeat a touch as mouse events, some of them only after a while. */
const ECHO_PERIOD = 1000;

let lastTouch = Number.NEGATIVE_INFINITY;

if (typeof window !== "undefined") {
  const options = { capture: true, passive: true };
  for (const type of ["touchstart", "touchend", "touchcancel"]) {
    window.addEventListener(type, noteTouch, options);
  }
}

/** Whether a mouse event only repeats a touch that was heard already. A real mouse beside a touch screen counts. */
export function isMouseEcho(event: MouseEvent): boolean {
  return event.timeStamp - lastTouch < ECHO_PERIOD;
}

function noteTouch(event: Event) {
  lastTouch = event.timeStamp;
}
