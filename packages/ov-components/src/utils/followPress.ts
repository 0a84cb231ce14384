import { watchScrolls } from "ov-components/utils/watchScrolls";

export interface Point {
  x: number;
  y: number;
}

export interface Lift extends Point {
  /** The time at which the finger was lifted. A busy page handles the event later. */
  time: number;
}

const followedPresses = new Set<() => void>();

/**
 * Ends all presses without a tap. Call this once a press has become a drag, so that the elements around the dragged
 * one aren't tapped.
 */
export function dropPresses() {
  for (const drop of [...followedPresses]) drop();
}

/**
 * Follows the press that begins with `event`. Calls `onEnd` with the place of the release, or with nothing if the
 * browser has taken the touch for something else, such as scrolling. Returns a function that stops following.
 */
export function followPress(event: TouchEvent | MouseEvent, onEnd: (lift?: Lift) => void): () => void {
  const finger = isTouchEvent(event) ? event.changedTouches[0].identifier : undefined;
  // Listens on the touched node. If the node is removed from the page, it still gets the touch events, but they no
  // longer bubble to the window.
  const source = isTouchEvent(event) && event.target ? event.target : window;
  const hasMoved = watchScrolls(event);

  const listeners: [EventTarget, string, (event: Event) => void][] = [
    [source, "touchend", handleTouchEnd],
    [source, "touchcancel", handleTouchEnd],
    [window, "mouseup", handleMouseUp],
    [window, "scroll", handleScroll],
    // Ends the press when the browser drags a link, a picture or selected text, since no mouseup event comes then.
    [window, "dragstart", drop],
  ];
  for (const [target, type, listener] of listeners) target.addEventListener(type, listener, true);

  followedPresses.add(drop);

  function stop() {
    followedPresses.delete(drop);
    for (const [target, type, listener] of listeners) target.removeEventListener(type, listener, true);
  }

  function end(lift?: Lift) {
    stop();
    onEnd(lift);
  }

  function drop() {
    end();
  }

  function handleScroll(event: Event) {
    if (hasMoved(event)) drop();
  }

  function handleTouchEnd(event: Event) {
    const touch = [...(event as TouchEvent).changedTouches].find(({ identifier }) => identifier === finger);
    if (!touch) return;
    if (event.type === "touchend") end({ x: touch.clientX, y: touch.clientY, time: event.timeStamp });
    else end();
  }

  function handleMouseUp(event: Event) {
    if (finger === undefined) end({ ...pressPoint(event as MouseEvent), time: event.timeStamp });
  }

  return stop;
}

/** The place of a press on the screen. */
export function pressPoint(event: TouchEvent | MouseEvent): Point {
  const { clientX, clientY } = isTouchEvent(event) ? event.changedTouches[0] : event;
  return { x: clientX, y: clientY };
}

export function isTouchEvent(event: TouchEvent | MouseEvent): event is TouchEvent {
  return "changedTouches" in event;
}
