import { isTouchEvent, type Point, pressPoint } from "ov-components/utils/followPress";
import { watchScrolls } from "ov-components/utils/watchScrolls";

interface DragListener {
  onMove: (point: Point) => void;
  onRelease: () => void;
  /** Called if the browser has taken the touch for something else, such as scrolling. */
  onCancel: () => void;
}

/**
 * Follows the finger that has caused `press`, or the mouse, until the release, and ignores other fingers. Returns a
 * function that stops following.
 */
export function followDrag(press: TouchEvent | MouseEvent, listener: DragListener): () => void {
  const { onMove, onRelease, onCancel } = listener;
  const hasMoved = watchScrolls(press);
  const width = innerWidth;
  /**
   * Whether the phone was turned during the drag. The page then scrolls by itself under the finger, so the finger's
   * moves no longer count, only its release.
   */
  const isPhoneTurned = () => innerWidth !== width;

  // Uses touch events, because Chromium cancels pointer events at the first move if the page can scroll.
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
          // Cancels the drag, since the mouse button was released outside of the window.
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
