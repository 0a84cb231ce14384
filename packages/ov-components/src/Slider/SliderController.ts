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

/** The least time in milliseconds between two reported moves. */
export const THROTTLE_DELAY = 50;
/** A finger that went this much farther up or down than sideways is scrolling the page. */
const SCROLL_LEAD = 20;

interface SliderControllerOptions {
  /** Where the handle stands: 0 is the left end of the bar and 1 the right one, as in all reports. */
  ratio: number;
  onStart: (ratio: number) => void;
  onDrag: (ratio: number) => void;
  onEnd: (ratio: number) => void;
  /** The drag turned out to be something else, such as a scroll of the page. */
  onAbort: () => void;
}

/** Gives the reference for a row on which presses and drags are turned into places along its width. */
export function useSliderController(options: SliderControllerOptions): RefCallback<HTMLElement> {
  const latestOptions = useLatest(options);
  return useCallback((row: HTMLElement) => listenToRow(row, () => latestOptions.current), [latestOptions]);
}

function listenToRow(row: HTMLElement, getOptions: () => SliderControllerOptions) {
  let drag: Drag | undefined;

  function start(press: TouchEvent | MouseEvent) {
    // The release of the drag before may have got lost in a dialog of the system.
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
  /** Ends the drag without a report. */
  stop: () => void;
}

/** Reports one start and, unless it is stopped, one end or abort. */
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
  // A handle keeps the distance to the finger with which it was grabbed.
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

  // The row may have moved on the screen since the press.
  function getRatio(x: number) {
    const { left, width } = row.getBoundingClientRect();
    return Math.min(1, Math.max(0, (x - grabOffset - left) / width));
  }

  /** What is shown counts: the row may have moved away from under the finger. */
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
