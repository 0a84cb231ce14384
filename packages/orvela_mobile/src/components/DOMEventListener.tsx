import { useEffectEvent, useLayoutEffect } from "react";

interface DOMEventListenerProps<EventName extends keyof HTMLElementEventMap> {
  target: HTMLElement | null;
  eventName: EventName;
  handler: (event: HTMLElementEventMap[EventName]) => void;
}

/** Listens to an event of any element. The listener is passive, so it can't cancel the event. */
export function DOMEventListener<EventName extends keyof HTMLElementEventMap>({
  target,
  eventName,
  handler,
}: DOMEventListenerProps<EventName>) {
  const handle = useEffectEvent(handler);
  useLayoutEffect(() => {
    target?.addEventListener(eventName, handle, { passive: true });
    return () => target?.removeEventListener(eventName, handle);
  }, [target, eventName]);
  return null;
}
