import { useLatest } from "ov-components/utils/useLatest";
import { type RefObject, useEffect } from "react";

interface DragHandlers {
  /** `offset` is the way from where the drag began, in pixels. */
  onMove: (offset: number) => void;
  /** `speed` is that of the last stretch, in pixels per millisecond. */
  onRelease: (offset: number, speed: number) => void;
  /** The system took the touch over. */
  onCancel: (offset: number) => void;
}

/** Speed is measured over the latest moves only, so that a pause before the release counts. */
const SPEED_WINDOW = 100;

/** Follows a finger or the mouse sideways. The element needs `touch-action: pan-y`. */
export function useHorizontalDrag(element: RefObject<HTMLElement | null>, handlers: DragHandlers) {
  const latest = useLatest(handlers);
  useEffect(() => {
    const target = element.current;
    if (!target) return;
    let stop: (() => void) | undefined;

    const start = (press: PointerEvent) => {
      stop?.();
      let moves = [{ x: press.clientX, time: press.timeStamp }];
      let offset = 0;

      const move = ({ pointerId, clientX, timeStamp }: PointerEvent) => {
        if (pointerId !== press.pointerId) return;
        offset = clientX - press.clientX;
        moves = [
          ...moves.filter(({ time }) => timeStamp - time < SPEED_WINDOW),
          { x: clientX, time: timeStamp },
        ];
        latest.current.onMove(offset);
      };
      const release = ({ pointerId, timeStamp, type }: PointerEvent) => {
        if (pointerId !== press.pointerId) return;
        stop?.();
        if (offset === 0) return;
        if (type === "pointercancel") {
          latest.current.onCancel(offset);
          return;
        }
        const [first] = moves;
        const elapsed = Math.max(timeStamp - first.time, 1);
        latest.current.onRelease(offset, (press.clientX + offset - first.x) / elapsed);
      };

      window.addEventListener("pointermove", move);
      window.addEventListener("pointerup", release);
      window.addEventListener("pointercancel", release);
      stop = () => {
        window.removeEventListener("pointermove", move);
        window.removeEventListener("pointerup", release);
        window.removeEventListener("pointercancel", release);
      };
    };

    target.addEventListener("pointerdown", start);
    return () => {
      target.removeEventListener("pointerdown", start);
      stop?.();
    };
  }, [element, latest]);
}
