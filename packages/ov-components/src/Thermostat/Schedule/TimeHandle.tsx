import { Theme } from "ov-components/Theme";
import { Tooltip } from "ov-components/Tooltip";
import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { type KeyboardEvent, type ReactNode, useRef, useState } from "react";
import {
  getDeltaInMinutes,
  getFriendlyTimestamp,
  getFriendlyTimestampWithMeridiem,
  MIN_PERIOD_INCREMENT,
  MINUTES_PER_DAY,
  STYLE_PERIOD_TIME_WIDTH,
} from "./_utils";
import type { Move, Start } from "./movePeriods";
import { TouchColumn } from "./TouchColumn";
import { useDraggable } from "./useDraggable";

/** Changes the week for its handles. Always the same object: a drag only draws what it moves. */
export interface StartMover {
  /** In pixels. */
  getDayWidth: () => number;
  /** Whether that made any difference. */
  move: (start: Start, move: Move) => boolean;
}

const DIRECTIONS = new Map([
  ["ArrowRight", 1],
  ["ArrowUp", 1],
  ["ArrowLeft", -1],
  ["ArrowDown", -1],
]);

interface TimeHandleProps {
  /** Marks it in the document. */
  name?: string;
  start: Start;
  time: number;
  mover: StartMover;
  /** What starts at the time, for screen readers. */
  label: string;
  /** Shows the time over the handle that is dragged. */
  hasTooltip?: boolean;
  /** It stands at the end of the day. */
  isMidnight?: boolean;
  /** In pixels: how far to each side of it a touch still counts. */
  touchMargin: number;
  style?: StylesObject;
  children: ReactNode;
}

/** Moves a start of the week: by drag, or by the arrow keys, which screen readers press too. */
export function TimeHandle(props: TimeHandleProps) {
  const { name, start, time, mover, label, hasTooltip = false, isMidnight, touchMargin, style } = props;
  const [isDragging, setIsDragging] = useState(false);
  const startTime = useRef(time);
  const ref = useDraggable({
    onDragStart() {
      startTime.current = time;
      setIsDragging(true);
    },
    onDrag(deltaX) {
      const delta = getDeltaInMinutes(deltaX, mover.getDayWidth());
      mover.move(start, { startTime: startTime.current, delta });
    },
    onDragEnd: () => setIsDragging(false),
  });

  function handleKey(event: KeyboardEvent) {
    const direction = DIRECTIONS.get(event.key);
    if (!direction) return;
    event.preventDefault();
    const step = direction * MIN_PERIOD_INCREMENT;
    const moveBy = (delta: number) => mover.move(start, { startTime: time, delta });
    // Two steps reach midnight where a start may stand there but not right beside it.
    batchViewUpdates(() => moveBy(step) || moveBy(2 * step));
    event.currentTarget.scrollIntoView({ block: "nearest", inline: "nearest" });
  }

  return (
    <div
      ref={ref}
      data-component-name={name}
      role="slider"
      tabIndex={0}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={MINUTES_PER_DAY}
      aria-valuenow={time}
      aria-valuetext={getFriendlyTimestampWithMeridiem(time)}
      onKeyDown={handleKey}
      style={{ ...styles.handle, ...style }}
    >
      <TouchColumn margin={touchMargin}>{props.children}</TouchColumn>
      {hasTooltip && isDragging && (
        // Inside: the browser loses the finger of a handle that is drawn anew.
        <Tooltip open label={getFriendlyTimestamp(time)} isMidnight={isMidnight}>
          <div style={Theme.Styles.cover} />
        </Tooltip>
      )}
    </div>
  );
}

const styles = prefixStyles({
  handle: {
    position: "relative",
    boxSizing: "border-box",
    flex: "0 0 auto",
    width: STYLE_PERIOD_TIME_WIDTH,
    height: "100%",
    cursor: "ew-resize",
  },
});
