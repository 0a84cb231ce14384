import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import { followDrag } from "ov-components/utils/followDrag";
import { isTouchEvent, type Point, pressPoint } from "ov-components/utils/followPress";
import { isScrollCatch } from "ov-components/utils/scrollCatch";
import { throttle } from "ov-components/utils/throttle";
import { useLatest } from "ov-components/utils/useLatest";
import { type RefCallback, useCallback } from "react";

/** The shortest time between two calls of `onDrag`, in milliseconds. */
const MOVE_INTERVAL = 50;
/**
 * How long a finger has to be held on a handle before it can drag, in milliseconds. A brief touch thus moves nothing.
 */
const TOUCH_DELAY = 333;

interface DragListener {
  onDragStart: () => void;
  /** Called with the distance from the press, in pixels to the right. */
  onDrag: (deltaX: number) => void;
  onDragEnd: () => void;
}

/** Only one handle can be dragged at a time, since all of them change the same schedule. */
let isAnyDragged = false;

/**
 * Returns the `ref` for a handle that can be dragged horizontally. React must not replace the handle's element during a
 * drag, since the drag would end.
 */
export function useDraggable(listener: DragListener): RefCallback<HTMLElement> {
  const latestListener = useLatest(listener);
  return useCallback(
    (handle: HTMLElement) => listenToHandle(handle, () => latestListener.current),
    [latestListener],
  );
}

function listenToHandle(handle: HTMLElement, getListener: () => DragListener) {
  let stopDrag: (() => void) | undefined;

  function handlePress(press: TouchEvent | MouseEvent) {
    if (isTouchEvent(press)) {
      // Ignores a touch that only stops the schedule from scrolling on.
      if (isScrollCatch(press)) return;
      // Prevents scrolling and the mouse events that follow a touch.
      press.preventDefault();
    }
    if (isAnyDragged) return;
    isAnyDragged = true;
    stopDrag = startDrag(press, getListener, () => {
      isAnyDragged = false;
      stopDrag = undefined;
    });
  }

  handle.addEventListener("touchstart", handlePress, { passive: false });
  handle.addEventListener("mousedown", handlePress);
  return () => {
    handle.removeEventListener("touchstart", handlePress);
    handle.removeEventListener("mousedown", handlePress);
    stopDrag?.();
  };
}

/** Starts a drag. Returns a function that ends the drag without calling `onDragEnd`. */
function startDrag(press: TouchEvent | MouseEvent, getListener: () => DragListener, onOver: () => void) {
  const start = pressPoint(press);
  const earliestMove = isTouchEvent(press) ? performance.now() + TOUCH_DELAY : 0;

  const move = throttle(({ x }: Point) => {
    if (performance.now() >= earliestMove) batchViewUpdates(() => getListener().onDrag(x - start.x));
  }, MOVE_INTERVAL);

  const stopFollowing = followDrag(press, {
    onMove: move,
    onRelease() {
      move.flush();
      end();
    },
    onCancel: end,
  });

  function stop() {
    move.cancel();
    stopFollowing();
    onOver();
  }

  function end() {
    stop();
    batchViewUpdates(() => getListener().onDragEnd());
  }

  batchViewUpdates(() => getListener().onDragStart());
  return stop;
}
