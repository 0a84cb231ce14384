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

/**
 * Lets the handles of a schedule move the start times of its periods. Pass the same object at every render, so that a
 * drag renders only the periods that it changes.
 */
export interface StartMover {
  /** The width of a day in pixels. */
  getDayWidth: () => number;
  /** Moves a start time. Returns whether the schedule has changed. */
  move: (start: Start, move: Move) => boolean;
}

const DIRECTIONS = new Map([
  ["ArrowRight", 1],
  ["ArrowUp", 1],
  ["ArrowLeft", -1],
  ["ArrowDown", -1],
]);

interface TimeHandleProps {
  /** The handle's name in the document, as the attribute `data-component-name`. */
  name?: string;
  start: Start;
  time: number;
  mover: StartMover;
  /** Describes to screen readers what starts at this time. */
  label: string;
  /** Whether to show the time above the handle during a drag. */
  hasTooltip?: boolean;
  /** Whether the handle is at the end of the day. */
  isMidnight?: boolean;
  /** How far the touch area extends beyond each side of the handle, in pixels. */
  touchMargin: number;
  style?: StylesObject;
  children: ReactNode;
}

/** A handle that changes a start time, by dragging or with the arrow keys. */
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
    // Tries two steps if one step isn't possible. A period may start at midnight even where it may not start 15
    // minutes before or after midnight.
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
        // Renders the tooltip inside the handle. With a tooltip around the handle, React would create the handle
        // again, which would end the touch.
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
