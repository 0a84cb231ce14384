import { useColors } from "ov-components/ColorsProvider";
import { useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { memo } from "react";
import { getFriendlyTimestamp, STYLE_PERIOD_TIME_WIDTH } from "./_utils";
import type { PeriodPlace } from "./movePeriods";
import { type StartMover, TimeHandle } from "./TimeHandle";

interface PeriodProps {
  dayIndex: number;
  periodIndex: number;
  time: number;
  /** Of the day that it lasts: "0%". */
  width: string;
  text: string;
  heat?: number;
  cool?: number;
  isOccupied?: boolean;
  /** Began on the day before. */
  isCarryOver?: boolean;
  /** Without one it can't be moved. */
  mover?: StartMover;
  /** For screen readers. */
  label: string;
  /** A tap on the period opens it. */
  onOpen?: (place: PeriodPlace) => void;
}

/** One cell of the week. Everything that it takes compares by value: a drag draws only the cells that change. */
export const Period = memo(function Period(props: PeriodProps) {
  const { dayIndex, periodIndex, time, width, text, heat, cool, isOccupied, isCarryOver, mover, label } =
    props;
  const { onOpen } = props;
  const colors = useColors();
  const { tapTargetRefHandler } = useTappable({ onTap: () => onOpen?.({ dayIndex, periodIndex }) });
  const timestamp = getFriendlyTimestamp(time);

  return (
    <div
      data-component-name="Period"
      // A border would add to the width, and move every other start of the day.
      style={{ ...styles.cell, width, boxShadow: `-1px 0 ${colors.DIVIDER}` }}
    >
      {mover && (
        <TimeHandle
          name="PeriodTime"
          start={{ dayIndex, periodIndex }}
          time={time}
          mover={mover}
          label={label}
          hasTooltip
          isMidnight={width === "0%"}
          style={{ ...styles.handle, borderRightColor: colors.DIVIDER }}
        >
          <TouchArea beside="0 -5px" />
          <div style={{ ...styles.timestamp, fontSize: timestamp.length > 4 ? 12 : 13 }}>{timestamp}</div>
        </TimeHandle>
      )}
      <div
        {...(onOpen && { role: "button", tabIndex: 0, "aria-label": label, ref: tapTargetRefHandler })}
        style={{
          ...styles.value,
          backgroundColor: isOccupied ? OCCUPIED_COLOR : "white",
          fontStyle: isCarryOver ? "italic" : "normal",
        }}
      >
        <div style={styles.strut} />
        <div>
          <div style={{ whiteSpace: "nowrap" }}>{isCarryOver && text ? `${text}...` : text}</div>
          {cool !== undefined && <b style={{ ...styles.setpoint, color: colors.COOL }}>{cool}°</b>}
          {heat !== undefined && <b style={{ ...styles.setpoint, color: colors.HEAT }}>{heat}°</b>}
        </div>
      </div>
    </div>
  );
});

const OCCUPIED_COLOR = "#E5F2FE";

const styles = prefixStyles({
  cell: { display: "flex", flex: "0 0 auto", minWidth: 0 },
  handle: {
    position: "relative",
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    boxSizing: "border-box",
    flex: "0 0 auto",
    width: STYLE_PERIOD_TIME_WIDTH,
    borderRightWidth: 1,
    borderRightStyle: "solid",
    backgroundColor: "white",
    cursor: "ew-resize",
  },
  timestamp: {
    fontWeight: Theme.Font.WEIGHT_BOLD,
    lineHeight: 2,
    transform: "rotate(-90deg)",
    whiteSpace: "nowrap",
  },
  // A text that is too long for the cell wraps below the strut, out of sight: half a word is worse than none.
  value: {
    display: "flex",
    flexWrap: "wrap",
    flex: "1 1 0",
    alignItems: "center",
    justifyContent: "center",
    minWidth: 0,
    overflow: "hidden",
    fontSize: 14,
    lineHeight: 1.2,
    textAlign: "center",
  },
  strut: { width: 0, height: "100%" },
  setpoint: { margin: "0 4px", fontWeight: Theme.Font.WEIGHT_BOLD },
});
