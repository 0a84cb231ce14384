import { watchScrolls } from "ov-components/utils/watchScrolls";

export interface Point {
  x: number;
  y: number;
}

export interface Lift extends Point {
  /** When it happened. A busy page hears of it later. */
  time: number;
}

const followedPresses = new Set<() => void>();

/** A press has become the drag of a control: what lies around the control isn't tapped by it. */
export function dropPresses() {
  for (const drop of [...followedPresses]) drop();
}

/**
 * Follows the press that `event` begins and tells where it is lifted, or nothing when the browser takes the
 * finger for something else, such as scrolling. Gives a function that stops following.
 */
export function followPress(event: TouchEvent | MouseEvent, onEnd: (lift?: Lift) => void): () => void {
  const finger = isTouchEvent(event) ? event.changedTouches[0].identifier : undefined;
  // A touched node keeps its touch even after it was taken out of the page, where nothing above it hears the end.
  const source = isTouchEvent(event) && event.target ? event.target : window;
  const hasMoved = watchScrolls(event);

  const listeners: [EventTarget, string, (event: Event) => void][] = [
    [source, "touchend", handleTouchEnd],
    [source, "touchcancel", handleTouchEnd],
    [window, "mouseup", handleMouseUp],
    [window, "scroll", handleScroll],
    // The browser drags a link, a picture or selected text, and tells of no release.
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

/** Where a press lands. */
export function pressPoint(event: TouchEvent | MouseEvent): Point {
  const { clientX, clientY } = isTouchEvent(event) ? event.changedTouches[0] : event;
  return { x: clientX, y: clientY };
}

export function isTouchEvent(event: TouchEvent | MouseEvent): event is TouchEvent {
  return "changedTouches" in event;
}
