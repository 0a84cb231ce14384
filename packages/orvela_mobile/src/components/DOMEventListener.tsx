import { useLayoutEffect } from "react";

interface DOMEventListenerProps<EventName extends keyof HTMLElementEventMap> {
  target: HTMLElement | null;
  eventName: EventName;
  /** Pass the same function for each render, otherwise the listener is replaced each time. */
  handler: (event: HTMLElementEventMap[EventName]) => void;
}

/** Listens to an event of any element. The listener is passive, so it can't cancel the event. */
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
