import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import { followDrag } from "ov-components/utils/followDrag";
import { isTouchEvent, type Point, pressPoint } from "ov-components/utils/followPress";
import { isScrollCatch } from "ov-components/utils/scrollCatch";
import { throttle } from "ov-components/utils/throttle";
import { useLatest } from "ov-components/utils/useLatest";
import { type RefCallback, useCallback } from "react";

/** The least time in milliseconds between two reports. */
const MOVE_INTERVAL = 50;
/** A finger that comes and goes faster has only brushed the handle. */
const TOUCH_DELAY = 333;

interface DragListener {
  onDragStart: () => void;
  /** How far to the right the pointer is from where it pressed. */
  onDrag: (deltaX: number) => void;
  onDragEnd: () => void;
}

/** While a finger drags one handle, others are ignored: they would change the same week. */
let isAnyDragged = false;

/** Gives the reference for a handle that is dragged sideways, by finger or mouse. It must stay the same element. */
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
      // This finger stops what still rolls.
      if (isScrollCatch(press)) return;
      // Neither scrolls the week nor comes again as a mouse.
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

/** Gives a function that ends the drag without a report. */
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
