/** After a touch, browsers send mouse events for the same tap within this time, in milliseconds. */
const ECHO_PERIOD = 1000;

let lastTouch = Number.NEGATIVE_INFINITY;

if (typeof window !== "undefined") {
  const options = { capture: true, passive: true };
  for (const type of ["touchstart", "touchend", "touchcancel"]) {
    window.addEventListener(type, noteTouch, options);
  }
}

/** Whether a mouse event belongs to a touch that was handled already, and not to a real mouse. */
export function isMouseEcho(event: MouseEvent): boolean {
  return event.timeStamp - lastTouch < ECHO_PERIOD;
}

function noteTouch(event: Event) {
  lastTouch = event.timeStamp;
}
