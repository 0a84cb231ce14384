import { useColors } from "ov-components/ColorsProvider";
import { ThermostatArrowControls as texts } from "ov-components/Locales/sections/ov_components/ThermostatArrowControls";
import { useTexts } from "ov-components/Locales/useTexts";
import { ACTIVE_DARKEN_AMOUNT, useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { describeSetpoints } from "ov-components/Thermostat/describeSetpoints";
import { darken } from "ov-components/utils/colors";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { memo } from "react";
import { getFriendlyTimestamp } from "./_utils";
import type { PeriodPlace } from "./movePeriods";
import { type StartMover, TimeHandle } from "./TimeHandle";

interface PeriodProps {
  dayIndex: number;
  periodIndex: number;
  time: number;
  /** The period's share of the day as a CSS width, such as "25%". */
  width: string;
  text: string;
  heat?: number;
  cool?: number;
  isOccupied?: boolean;
  /** Whether the period began on the previous day. */
  isCarryOver?: boolean;
  /** Moves the period's start. Without `mover` the period can't be moved. */
  mover?: StartMover;
  /** The description for screen readers. */
  label: string;
  /** Called when the period is tapped. */
  onOpen?: (place: PeriodPlace) => void;
}

/**
 * The cell of one period. Its props must be primitive values or unchanged objects, so that `memo` renders only the
 * cells that a drag changes.
 */
export const Period = memo(function Period(props: PeriodProps) {
  const { dayIndex, periodIndex, time, width, text, heat, cool, isOccupied, isCarryOver, mover, label } =
    props;
  const { onOpen } = props;
  const colors = useColors();
  const setpoints = describeSetpoints({ setpointHeat: heat, setpointCool: cool }, useTexts(texts));
  const { active, tapTargetRefHandler } = useTappable({ onTap: () => onOpen?.({ dayIndex, periodIndex }) });
  const color = isOccupied ? OCCUPIED_COLOR : "white";
  const timestamp = getFriendlyTimestamp(time);
  const hasHalfDegrees = [heat, cool].some((value) => value !== undefined && !Number.isInteger(value));
  const setpointStyle = hasHalfDegrees ? styles.halfDegrees : styles.setpoint;

  return (
    <div
      data-component-name="Period"
      // Draws the line between periods as a shadow. A border would add to the width and move all other periods of the
      // day.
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
          touchMargin={5}
          style={{ backgroundColor: "white", boxShadow: `inset -1px 0 ${colors.DIVIDER}` }}
        >
          <div style={{ ...styles.timestamp, fontSize: timestamp.length > 4 ? 12 : 13 }}>{timestamp}</div>
        </TimeHandle>
      )}
      <div
        {...(onOpen && {
          role: "button",
          tabIndex: 0,
          "aria-label": setpoints ? `${label}. ${setpoints}` : label,
          ref: tapTargetRefHandler,
        })}
        style={{
          ...styles.value,
          backgroundColor: active ? darken(color, ACTIVE_DARKEN_AMOUNT) : color,
          fontStyle: isCarryOver ? "italic" : "normal",
        }}
      >
        <div style={styles.strut} />
        <div>
          <div style={{ whiteSpace: "nowrap" }}>{isCarryOver && text ? `${text}...` : text}</div>
          {cool !== undefined && <b style={{ ...setpointStyle, color: colors.COOL }}>{cool}°</b>}
          {heat !== undefined && <b style={{ ...setpointStyle, color: colors.HEAT }}>{heat}°</b>}
        </div>
      </div>
    </div>
  );
});

const OCCUPIED_COLOR = "#E5F2FE";

const styles = prefixStyles({
  cell: { display: "flex", flex: "0 0 auto", minWidth: 0 },
  timestamp: {
    fontWeight: Theme.Font.WEIGHT_BOLD,
    // Keeps the rotated text narrow. With a larger line height the text would cover the handle of the next period.
    lineHeight: 1,
    transform: "rotate(-90deg)",
    whiteSpace: "nowrap",
  },
  // Hides a text that is too long for the cell. The text wraps to a second line outside the cell, so it isn't cut off
  // in the middle.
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
  // Makes a setpoint such as 70.5 narrow enough for the periods into which a whole number fits.
  halfDegrees: { margin: "0 2px", fontSize: 12, fontWeight: Theme.Font.WEIGHT_BOLD },
});
