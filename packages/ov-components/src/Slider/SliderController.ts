import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import { claimSwipes } from "ov-components/utils/claimSwipes";
import { followDrag } from "ov-components/utils/followDrag";
import { type Point, pressPoint } from "ov-components/utils/followPress";
import { isMouseEcho } from "ov-components/utils/mouseEcho";
import { isScrollCatch } from "ov-components/utils/scrollCatch";
import { throttle } from "ov-components/utils/throttle";
import { useLatest } from "ov-components/utils/useLatest";
import { type RefCallback, useCallback } from "react";
import { HANDLE_SIZE } from "./Handle";

/** The shortest time between two calls of `onDrag`, in milliseconds. */
export const THROTTLE_DELAY = 50;
/**
 * A drag is aborted once the finger has moved this many pixels farther vertically than horizontally, since the user
 * then wants to scroll the page.
 */
const SCROLL_LEAD = 20;

interface SliderControllerOptions {
  /** The handle's position from 0 (left) to 1 (right). All callbacks use this scale too. */
  ratio: number;
  onStart: (ratio: number) => void;
  onDrag: (ratio: number) => void;
  onEnd: (ratio: number) => void;
  /** Called if the drag turns out to be something else, such as a scroll. */
  onAbort: () => void;
}

/** Returns the `ref` for the slider's row, on which presses and drags set the handle's position. */
export function useSliderController(options: SliderControllerOptions): RefCallback<HTMLElement> {
  const latestOptions = useLatest(options);
  return useCallback((row: HTMLElement) => listenToRow(row, () => latestOptions.current), [latestOptions]);
}

function listenToRow(row: HTMLElement, getOptions: () => SliderControllerOptions) {
  let drag: Drag | undefined;

  function start(press: TouchEvent | MouseEvent) {
    // Aborts the previous drag if it hasn't ended. The browser doesn't report the release if, for example, a system
    // dialog has opened.
    drag?.abort();
    drag = startDrag(press, row, getOptions);
  }

  function handleTouch(press: TouchEvent) {
    const fingers = [...press.touches].filter(({ target }) => row.contains(target as Node));
    if (fingers.length === 1 && !isScrollCatch(press)) start(press);
  }

  function handleMouse(press: MouseEvent) {
    if (press.button === 0 && !isMouseEcho(press)) start(press);
  }

  const releaseSwipes = claimSwipes(row);
  row.addEventListener("touchstart", handleTouch, { passive: true });
  row.addEventListener("mousedown", handleMouse);
  return () => {
    releaseSwipes();
    row.removeEventListener("touchstart", handleTouch);
    row.removeEventListener("mousedown", handleMouse);
    drag?.stop();
  };
}

interface Drag {
  abort: () => void;
  /** Ends the drag without calling `onEnd` or `onAbort`. */
  stop: () => void;
}

/** Calls `onStart` once and later either `onEnd` or `onAbort`, unless `stop` is called first. */
function startDrag(
  press: TouchEvent | MouseEvent,
  row: HTMLElement,
  getOptions: () => SliderControllerOptions,
): Drag {
  const pressedAt = pressPoint(press);
  const farthest = { x: 0, y: 0 };
  let isOver = false;

  const { ratio, onStart } = getOptions();
  const { left, width } = row.getBoundingClientRect();
  const fromHandle = pressedAt.x - (left + ratio * width);
  const isOnHandle = Math.abs(fromHandle) <= HANDLE_SIZE / 2;
  // The finger's distance from the handle's centre. It stays the same during the drag, so that the handle doesn't
  // jump.
  const grabOffset = isOnHandle ? fromHandle : 0;

  let latestRatio = isOnHandle ? ratio : getRatio(pressedAt.x);

  const showMove = throttle(() => batchViewUpdates(() => getOptions().onDrag(latestRatio)), THROTTLE_DELAY);
  const stopFollowing = followDrag(press, { onMove: move, onRelease: release, onCancel: abort });
  batchViewUpdates(() => onStart(latestRatio));

  function move({ x, y }: Point) {
    farthest.x = Math.max(farthest.x, Math.abs(x - pressedAt.x));
    farthest.y = Math.max(farthest.y, Math.abs(y - pressedAt.y));
    if (farthest.y > farthest.x + SCROLL_LEAD) {
      abort();
      return;
    }
    latestRatio = getRatio(x);
    showMove();
  }

  // Converts a horizontal place on the screen to a ratio. Measures the row each time, since the row may have moved.
  function getRatio(x: number) {
    const { left, width } = row.getBoundingClientRect();
    return Math.min(1, Math.max(0, (x - grabOffset - left) / width));
  }

  /**
   * Ends the drag at the position that is shown. The place of the release isn't used, since the row may have moved
   * away under the finger.
   */
  function release() {
    showMove.flush();
    end(() => getOptions().onEnd(latestRatio));
  }

  function abort() {
    end(() => getOptions().onAbort());
  }

  function end(report: () => void) {
    if (isOver) return;
    stop();
    batchViewUpdates(report);
  }

  function stop() {
    isOver = true;
    stopFollowing();
    showMove.cancel();
  }

  return { abort, stop };
}
