import { batchViewUpdates, leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { followDrag } from "ov-components/utils/followDrag";
import { dropPresses, type Point, pressPoint } from "ov-components/utils/followPress";
import { isMouseEcho } from "ov-components/utils/mouseEcho";
import { isScrollCatch } from "ov-components/utils/scrollCatch";
import { useLatest } from "ov-components/utils/useLatest";
import { type MouseEvent, type TouchEvent, useEffect, useRef, useState } from "react";

/** A press that moves horizontally by at most this many pixels is a tap. */
const MIN_DRAG_THRESHOLD = 5;
/** A press that moves vertically by more than this many pixels before it drags the handle is a scroll. */
const LONGEST_VERTICAL_MOVE = 16;

interface HandleDragOptions {
  isDisabled: boolean;
  onPress: () => void;
  /** Called with the finger's distance from the press, in pixels to the right. */
  onMove: (distance: number) => void;
  onRelease: () => void;
  /** Called if the press turns out to be something else, such as a scroll. */
  onCancel: () => void;
}

/** Follows a finger or the mouse from the press on a switch's handle until the release, even beyond the handle. */
export function useHandleDrag(options: HandleDragOptions) {
  const { isDisabled } = options;
  const latestOptions = useLatest(options);
  const [grip, setGrip] = useState<"pressed" | "dragging">();
  const press = useRef<{ cancel: () => void; stop: () => void }>(null);

  useEffect(() => {
    if (isDisabled) leaveDrawingToEffect(() => press.current?.cancel());
  }, [isDisabled]);
  useEffect(() => () => press.current?.stop(), []);

  function start(event: globalThis.TouchEvent | globalThis.MouseEvent) {
    // Cancels the previous press if it hasn't ended. The browser doesn't report the release if, for example, a system
    // dialog has opened.
    press.current?.cancel();

    const pressedAt = pressPoint(event);
    let hasDragged = false;

    function move({ x, y }: Point) {
      const right = x - pressedAt.x;
      const vertical = Math.abs(y - pressedAt.y);
      if (!hasDragged && vertical > Math.abs(right)) {
        if (vertical > LONGEST_VERTICAL_MOVE) cancel();
        return;
      }
      const isDrag = Math.abs(right) > MIN_DRAG_THRESHOLD;
      if (isDrag && !hasDragged) {
        hasDragged = true;
        dropPresses();
      }
      batchViewUpdates(() => {
        setGrip(isDrag ? "dragging" : "pressed");
        latestOptions.current.onMove(right);
      });
    }

    function end(report: () => void) {
      stop();
      press.current = null;
      batchViewUpdates(() => {
        setGrip(undefined);
        report();
      });
    }

    const release = () => end(() => latestOptions.current.onRelease());
    const cancel = () => end(() => latestOptions.current.onCancel());
    const stop = followDrag(event, { onMove: move, onRelease: release, onCancel: cancel });
    press.current = { cancel, stop };
    setGrip("pressed");
    latestOptions.current.onPress();
  }

  return {
    grip,
    handlers: isDisabled
      ? undefined
      : {
          onTouchStart({ nativeEvent }: TouchEvent) {
            if (nativeEvent.targetTouches.length === 1 && !isScrollCatch(nativeEvent)) start(nativeEvent);
          },
          onMouseDown(event: MouseEvent) {
            const { nativeEvent } = event;
            if (nativeEvent.button !== 0) return;
            // Keeps the mouse press that follows a touch from focusing the handle. Preventing the touch itself would
            // also prevent the click of VoiceOver, which sends a touch first on iPhones.
            if (isMouseEcho(nativeEvent)) event.preventDefault();
            else start(nativeEvent);
          },
        },
  };
}
