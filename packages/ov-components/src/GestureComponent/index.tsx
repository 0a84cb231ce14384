import { useLatest } from "ov-components/utils/useLatest";
import { type ReactNode, useCallback, useRef } from "react";
import { type GestureHandlers, recognizeGestures } from "./recognizeGestures";

export type { GestureEvent } from "./recognizeGestures";

interface GestureComponentProps extends GestureHandlers {
  /** The directions in which a finger can drag the content. With "DIRECTION_ALL", dragging never scrolls the page. */
  direction?: "DIRECTION_HORIZONTAL" | "DIRECTION_ALL";
  /** Pinches are recognised only when enabled. */
  options?: { recognizers?: { pinch?: { enable: boolean } } };
  children: (props: { refHandler: (element: HTMLElement | null) => void }) => ReactNode;
}

/** Recognises gestures on the element that gets `refHandler`. Renders no element itself. */
export function GestureComponent({ children, direction, options, ...handlers }: GestureComponentProps) {
  const latestHandlers = useLatest(handlers);
  const canPanVertically = direction === "DIRECTION_ALL";
  const isPinchEnabled = options?.recognizers?.pinch?.enable ?? false;

  const stop = useRef<() => void>(undefined);
  const refHandler = useCallback(
    (element: HTMLElement | null) => {
      stop.current?.();
      const getHandlers = () => latestHandlers.current;
      stop.current = element
        ? recognizeGestures(element, { canPanVertically, isPinchEnabled, getHandlers })
        : undefined;
    },
    [canPanVertically, isPinchEnabled, latestHandlers],
  );
  return children({ refHandler });
}
