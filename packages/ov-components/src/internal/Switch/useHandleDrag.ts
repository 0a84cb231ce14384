import { batchViewUpdates, leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { followDrag } from "ov-components/utils/followDrag";
import { dropPresses, type Point, pressPoint } from "ov-components/utils/followPress";
import { isMouseEcho } from "ov-components/utils/mouseEcho";
import { isScrollCatch } from "ov-components/utils/scrollCatch";
import { useLatest } from "ov-components/utils/useLatest";
import { type MouseEvent, type TouchEvent, useEffect, useRef, useState } from "react";

/** A press that stays within so many pixels sideways is a tap. */
const MIN_DRAG_THRESHOLD = 5;
/** A finger that goes farther up or down before it drags wants to scroll, even where nothing scrolls. */
const LONGEST_VERTICAL_MOVE = 16;

interface HandleDragOptions {
  isDisabled: boolean;
  onPress: () => void;
  /** Tells how far to the right of the press the finger is. */
  onMove: (distance: number) => void;
  onRelease: () => void;
  /** The press was no press of the handle, but a scroll, say. */
  onCancel: () => void;
}

/** Follows one finger, or the mouse, from its press on the handle to its release anywhere. */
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
    // The release of the press before may have got lost in a dialog of the system.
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
            // The press that repeats a touch would give the handle the focus. To refuse the touch itself would cost
            // the click of VoiceOver, which on iPhones sends a touch first.
            if (isMouseEcho(nativeEvent)) event.preventDefault();
            else start(nativeEvent);
          },
        },
  };
}
