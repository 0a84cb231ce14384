import { useColors } from "ov-components/ColorsProvider";
import { fullDays, Schedule as texts } from "ov-components/Locales/sections/ov_components/schedules/Schedule";
import { ThermostatSchedule as periodTexts } from "ov-components/Locales/sections/ov_components/schedules/ThermostatSchedule";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { outOfReach } from "ov-components/utils/outOfReach";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode, Ref } from "react";
import {
  type ScheduleDays,
  type SchedulePeriod,
  STYLE_HEADER_ROW_HEIGHT,
  STYLE_MIN_SCHEDULE_WIDTH,
  STYLE_ROW_HEIGHT,
} from "./_utils";
import { getDayText } from "./getDayText";
import { ScheduleHeader } from "./Header";
import { isOccupied } from "./isOccupied";
import type { PeriodPlace } from "./movePeriods";
import { Period } from "./Period";
import { ScrollableWithIndicators } from "./ScrollableWithIndicators";
import { Table } from "./Table";
import type { StartMover } from "./TimeHandle";

const SCHEDULE_LABEL_WIDTH = 54;

interface ScheduleProps {
  days: ScheduleDays;
  isCommercial: boolean;
  mover: StartMover;
  scrollableRef: Ref<HTMLElement>;
  /** Called when a period is tapped. A period that began on the previous day has the `periodIndex` -1. */
  onOpenPeriod?: (place: PeriodPlace) => void;
  /** An element that covers the schedule. The schedule can't be used while there is an overlay. */
  overlay?: ReactNode;
}

/** The schedule of a week: a row for each day below a header with the start times. */
export function Schedule({ days, isCommercial, mover, scrollableRef, onOpenPeriod, overlay }: ScheduleProps) {
  const { DIVIDER, HEADER_BACKGROUND } = useColors();
  const dayTexts = useTexts(texts);
  const fullDayTexts = useTexts(fullDays);
  const { occupied, unoccupied } = useTexts(periodTexts);

  /** Returns what to show for a period. In the commercial edition this is only whether the building is occupied. */
  function describe(period: SchedulePeriod) {
    const { name = "", value } = period;
    if (!isCommercial) return { text: name, kind: name, ...value };
    return isOccupied(period)
      ? { text: occupied, kind: occupied, isOccupied: true }
      : { text: "", kind: unoccupied };
  }

  const drawPeriod = (place: PeriodPlace, period: SchedulePeriod, width: string, isCarryOver = false) => {
    const { kind, ...look } = describe(period);
    const isFixed = isCarryOver || (isCommercial && place.periodIndex === 0);
    return (
      <Period
        key={isCarryOver ? "carry-over" : place.periodIndex}
        {...place}
        {...look}
        time={period.time}
        width={width}
        isCarryOver={isCarryOver}
        mover={isFixed ? undefined : mover}
        onOpen={onOpenPeriod}
        label={[getDayText(fullDayTexts, days[place.dayIndex].name), kind].filter(Boolean).join(", ")}
      />
    );
  };

  function drawCarryOver(dayIndex: number, width: string) {
    const [first] = days[dayIndex].periods;
    const lastBefore = days.at(dayIndex - 1)?.periods.at(-1);
    if (first.time === 0 || !lastBefore) return null;
    return drawPeriod({ dayIndex, periodIndex: -1 }, lastBefore, width, true);
  }

  return (
    <div data-component-name="Schedule" style={styles.grid}>
      <div data-component-name="Schedule-Labels" style={{ ...styles.labels, borderColor: DIVIDER }}>
        {days.map(({ name }) => (
          <div
            key={name}
            style={{ ...styles.label, borderColor: DIVIDER, backgroundColor: HEADER_BACKGROUND }}
          >
            {getDayText(dayTexts, name)}
          </div>
        ))}
      </div>
      <ScrollableWithIndicators showIndicators={!overlay} innerRef={scrollableRef}>
        <div style={styles.table}>
          <div {...outOfReach(Boolean(overlay))} style={styles.week}>
            <ScheduleHeader days={days} isCommercial={isCommercial} mover={mover} />
            <div style={{ borderBottom: `1px solid ${DIVIDER}` }}>
              <Table
                days={days}
                rowHeight={STYLE_ROW_HEIGHT}
                lineColor={LINE_COLOR}
                carryOver={(width, dayIndex) => drawCarryOver(dayIndex, width)}
              >
                {(width, dayIndex, periodIndex) =>
                  drawPeriod({ dayIndex, periodIndex }, days[dayIndex].periods[periodIndex], width)
                }
              </Table>
            </div>
          </div>
          {overlay}
        </div>
      </ScrollableWithIndicators>
    </div>
  );
}

const LINE_COLOR = "#efefef";

const styles = prefixStyles({
  grid: { display: "flex", width: "100%", userSelect: "none" },
  labels: {
    boxSizing: "border-box",
    flex: "0 0 auto",
    width: SCHEDULE_LABEL_WIDTH,
    marginTop: STYLE_HEADER_ROW_HEIGHT,
    borderBottomWidth: 1,
    borderBottomStyle: "solid",
  },
  label: {
    boxSizing: "border-box",
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    height: STYLE_ROW_HEIGHT,
    borderStyle: "solid",
    borderWidth: "1px 1px 0",
    fontSize: 16,
    fontWeight: Theme.Font.WEIGHT_BOLD,
    textTransform: "uppercase",
  },
  // Keeps the handles, which have a `z-index`, below the overlay.
  week: { isolation: "isolate" },
  table: { position: "relative", width: "100%", minWidth: STYLE_MIN_SCHEDULE_WIDTH },
});
