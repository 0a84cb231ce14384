import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import { claimSwipes } from "ov-components/utils/claimSwipes";
import { dropPresses } from "ov-components/utils/followPress";

/** How far a finger has to move before a press becomes a pan, in pixels. */
const PAN_THRESHOLD = 10;

export interface GestureEvent {
  /** The movement since the gesture began, in pixels to the right and downwards. */
  deltaX: number;
  deltaY: number;
  /** The average horizontal speed of the gesture in pixels per millisecond, negative to the left. */
  overallVelocityX: number;
  changedPointers: { clientX: number }[];
  /** The distance between the two fingers of a pinch, relative to the distance at its start. */
  scale: number;
}

export interface GestureHandlers {
  /** Called for each movement of a finger, or of the mouse while its button is pressed. */
  onPan?: (event: GestureEvent) => void;
  onPanEnd?: (event: GestureEvent) => void;
  onPinch?: (event: GestureEvent) => void;
  onPinchEnd?: (event: GestureEvent) => void;
}

interface GestureOptions {
  isPinchEnabled: boolean;
  /** If false, only horizontal pans are recognised, and vertical movements scroll the page. */
  canPanVertically: boolean;
  getHandlers: () => GestureHandlers;
}

/**
 * Recognises pans and pinches on an element, but not both at once: a second finger ends a pan, and the finger that
 * remains after a pinch starts a new pan. Returns a function that ends the recognition.
 */
export function recognizeGestures(element: HTMLElement, options: GestureOptions): () => void {
  const { isPinchEnabled, canPanVertically, getHandlers } = options;
  const pointers = new Map<number, PointerEvent>();
  let gesture: ReturnType<typeof beginGesture> | undefined;

  const pressListeners = Object.entries({
    pointermove: handleMove,
    pointerup: handleUp,
    pointercancel: handleUp,
    selectstart: keepUnselected,
  });

  // Keeps the browser from scrolling the page after the finger has moved a few pixels, which would end the gesture.
  const releaseSwipes = claimSwipes(element, canPanVertically);
  element.addEventListener("pointerdown", handleDown);

  function handleDown(event: PointerEvent) {
    if (event.button !== 0) return;
    // Ends the previous press, whose release may be missing, for example because a system dialog has opened.
    if (event.isPrimary) drop(event);
    if (pointers.size === (isPinchEnabled ? 2 : 1)) return;
    endGesture(event);
    pointers.set(event.pointerId, event);
    gesture = beginGesture(pointers, event.timeStamp);
    for (const [type, listener] of pressListeners) window.addEventListener(type, listener as EventListener);
  }

  function drop(event: PointerEvent) {
    endGesture(event);
    pointers.clear();
    stopListening();
  }

  function stopListening() {
    for (const [type, listener] of pressListeners)
      window.removeEventListener(type, listener as EventListener);
  }

  function handleMove(event: PointerEvent) {
    if (!gesture || !pointers.has(event.pointerId)) return;
    pointers.set(event.pointerId, event);
    const change = gesture.describe(event);
    if (!gesture.isRecognized) {
      gesture.isRecognized = gesture.isPinch || isPan(change);
      if (!gesture.isRecognized) return;
      dropPresses();
    }
    const { onPan, onPinch } = getHandlers();
    batchViewUpdates(() => (gesture?.isPinch ? onPinch : onPan)?.(change));
  }

  function isPan({ deltaX, deltaY }: GestureEvent) {
    if (canPanVertically) return Math.hypot(deltaX, deltaY) >= PAN_THRESHOLD;
    return Math.abs(deltaX) >= PAN_THRESHOLD && Math.abs(deltaX) > Math.abs(deltaY);
  }

  function handleUp(event: PointerEvent) {
    if (!pointers.has(event.pointerId)) return;
    endGesture(event);
    pointers.delete(event.pointerId);
    if (pointers.size > 0) gesture = beginGesture(pointers, event.timeStamp);
    else stopListening();
  }

  function endGesture(event: PointerEvent) {
    const ended = gesture;
    gesture = undefined;
    if (!ended?.isRecognized) return;
    const { onPanEnd, onPinchEnd } = getHandlers();
    batchViewUpdates(() => (ended.isPinch ? onPinchEnd : onPanEnd)?.(ended.describe(event)));
  }

  return () => {
    stopListening();
    releaseSwipes();
    element.removeEventListener("pointerdown", handleDown);
  };
}

/** Prevents the mouse from selecting text while it drags. */
function keepUnselected(event: Event) {
  const isTyped = event.target instanceof Element && event.target.matches("input, textarea");
  if (!isTyped) event.preventDefault();
}

function beginGesture(pointers: ReadonlyMap<number, PointerEvent>, startedAt: number) {
  const start = measure(pointers);
  return {
    isPinch: pointers.size === 2,
    isRecognized: false,
    describe(changedPointer: PointerEvent): GestureEvent {
      const { x, y, distance } = measure(pointers);
      const deltaX = x - start.x;
      return {
        deltaX,
        deltaY: y - start.y,
        // Uses the timestamps of the events, since a fast flick would look slow if its events are handled late.
        overallVelocityX: deltaX / Math.max(1, changedPointer.timeStamp - startedAt),
        changedPointers: [changedPointer],
        scale: distance / start.distance,
      };
    },
  };
}

/** Returns the centre between the fingers and the distance between them. */
function measure(pointers: ReadonlyMap<number, PointerEvent>) {
  const [first, second = first] = [...pointers.values()];
  return {
    x: (first.clientX + second.clientX) / 2,
    y: (first.clientY + second.clientY) / 2,
    distance: Math.max(1, Math.hypot(first.clientX - second.clientX, first.clientY - second.clientY)),
  };
}
