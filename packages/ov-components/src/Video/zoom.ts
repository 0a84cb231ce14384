import type { GestureEvent } from "ov-components/GestureComponent";

/** The scale of a zoomed picture and the offset of its centre from the centre of its container, in pixels. */
export interface Zoom {
  scale: number;
  deltaX: number;
  deltaY: number;
}

const MAX_SCALE = 5;

export const NO_ZOOM: Zoom = { scale: 1, deltaX: 0, deltaY: 0 };

/**
 * Applies a gesture to the zoom that the picture had at the start of the gesture. The picture always covers its whole
 * container.
 */
export function zoomBy(
  start: Zoom,
  gesture: Pick<GestureEvent, keyof Zoom>,
  box: { width: number; height: number },
): Zoom {
  const scale = limit(start.scale * gesture.scale, 1, MAX_SCALE);
  const overlapX = (box.width * (scale - 1)) / 2;
  const overlapY = (box.height * (scale - 1)) / 2;
  return {
    scale,
    deltaX: limit(start.deltaX + gesture.deltaX, -overlapX, overlapX),
    deltaY: limit(start.deltaY + gesture.deltaY, -overlapY, overlapY),
  };
}

const limit = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);
