import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import { claimSwipes } from "ov-components/utils/claimSwipes";
import { dropPresses } from "ov-components/utils/followPress";

/** The least way in pixels that makes a press a pan. */
const PAN_THRESHOLD = 10;

export interface GestureEvent {
  /** The way since the gesture began, in pixels to the right and downwards. */
  deltaX: number;
  deltaY: number;
  /** In pixels per millisecond over the whole gesture, negative to the left. */
  overallVelocityX: number;
  changedPointers: { clientX: number }[];
  /** How far apart the two fingers of a pinch are, where 1 is the distance at its beginning. */
  scale: number;
}

export interface GestureHandlers {
  /** Each movement of a finger, or of the pressed mouse. */
  onPan?: (event: GestureEvent) => void;
  onPanEnd?: (event: GestureEvent) => void;
  onPinch?: (event: GestureEvent) => void;
  onPinchEnd?: (event: GestureEvent) => void;
}

interface GestureOptions {
  isPinchEnabled: boolean;
  /** Otherwise only sideways pans count, and the page scrolls up and down under the finger. */
  canPanVertically: boolean;
  getHandlers: () => GestureHandlers;
}

/**
 * Tells pans and pinches on one element, never both at once: a second finger ends the pan, and the finger that
 * stays after a pinch begins a new one. Gives a function that stops it.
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

  // Without it the browser takes every finger for itself after the first few pixels.
  const releaseSwipes = claimSwipes(element, canPanVertically);
  element.addEventListener("pointerdown", handleDown);

  function handleDown(event: PointerEvent) {
    if (event.button !== 0) return;
    // The release of the finger before may have got lost in a dialog of the system.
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

/** A mouse that drags would select the texts on its way. */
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
        // By the time of the finger, not of its handling: a slow frame makes no flick a slow pan.
        overallVelocityX: deltaX / Math.max(1, changedPointer.timeStamp - startedAt),
        changedPointers: [changedPointer],
        scale: distance / start.distance,
      };
    },
  };
}

/** The middle of the fingers, and how far apart they are. */
function measure(pointers: ReadonlyMap<number, PointerEvent>) {
  const [first, second = first] = [...pointers.values()];
  return {
    x: (first.clientX + second.clientX) / 2,
    y: (first.clientY + second.clientY) / 2,
    distance: Math.max(1, Math.hypot(first.clientX - second.clientX, first.clientY - second.clientY)),
  };
}
