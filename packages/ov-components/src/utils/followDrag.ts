import { isTouchEvent, type Point, pressPoint } from "ov-components/utils/followPress";
import { watchScrolls } from "ov-components/utils/watchScrolls";

interface DragListener {
  onMove: (point: Point) => void;
  onRelease: () => void;
  /** The browser took the finger for something else, such as scrolling what it lies on. */
  onCancel: () => void;
}

/**
 * Follows the finger that begins with `press`, or the mouse, wherever it goes; other fingers make no
 * difference. Gives a function that stops following.
 */
export function followDrag(press: TouchEvent | MouseEvent, listener: DragListener): () => void {
  const { onMove, onRelease, onCancel } = listener;
  const hasMoved = watchScrolls(press);
  const width = innerWidth;
  /** Then the page scrolls by itself and something else lies under the finger: only its lift still counts. */
  const isPhoneTurned = () => innerWidth !== width;

  // Touch events, since Chromium ends pointer events at the first move where the page may scroll.
  const listeners: Record<string, (event: never) => void> = isTouchEvent(press)
    ? {
        touchmove: forFinger(press.changedTouches[0].identifier, (point) => {
          if (!isPhoneTurned()) onMove(point);
        }),
        touchend: forFinger(press.changedTouches[0].identifier, () => end(onRelease)),
        touchcancel: forFinger(press.changedTouches[0].identifier, () => end(onCancel)),
        scroll(event: Event) {
          if (hasMoved(event) && !isPhoneTurned()) end(onCancel);
        },
      }
    : {
        mousemove(event: MouseEvent) {
          if (event.buttons > 0) onMove(pressPoint(event));
          // The release was lost outside of the window.
          else end(onCancel);
        },
        mouseup: () => end(onRelease),
      };
  const entries = Object.entries(listeners) as [string, EventListener][];
  const options = { capture: true, passive: true };
  for (const [type, handle] of entries) window.addEventListener(type, handle, options);

  function stop() {
    for (const [type, handle] of entries) window.removeEventListener(type, handle, options);
  }

  function end(report: () => void) {
    stop();
    report();
  }

  return stop;
}

function forFinger(identifier: number, act: (point: Point) => void) {
  return ({ changedTouches }: TouchEvent) => {
    const touch = [...changedTouches].find((candidate) => candidate.identifier === identifier);
    if (touch) act({ x: touch.clientX, y: touch.clientY });
  };
}
