import { useLayoutEffect } from "react";

interface DOMEventListenerProps<EventName extends keyof HTMLElementEventMap> {
  target: HTMLElement | null;
  eventName: EventName;
  /** Keep its identity between drawings, else the listener is replaced with each of them. */
  handler: (event: HTMLElementEventMap[EventName]) => void;
}

/** Listens to an event of an element that somebody else draws. Can't cancel it, so scrolling needn't wait. */
export function DOMEventListener<EventName extends keyof HTMLElementEventMap>({
  target,
  eventName,
  handler,
}: DOMEventListenerProps<EventName>) {
  useLayoutEffect(() => {
    target?.addEventListener(eventName, handler, { passive: true });
    return () => target?.removeEventListener(eventName, handler);
  }, [target, eventName, handler]);
  return null;
}
