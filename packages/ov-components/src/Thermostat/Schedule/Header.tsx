import { IconCircle } from "ov-components/Icons";
import { fullDays } from "ov-components/Locales/sections/ov_components/schedules/Schedule";
import { useTexts } from "ov-components/Locales/useTexts";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import {
  getAllPeriodsCombined,
  getTimeOccurrencesMap,
  type ScheduleDays,
  STYLE_HEADER_ROW_HEIGHT,
} from "./_utils";
import { Table } from "./Table";
import { type StartMover, TimeHandle } from "./TimeHandle";

const DAYS_PER_WEEK = 7;

interface ScheduleHeaderProps {
  days: ScheduleDays;
  isCommercial: boolean;
  mover: StartMover;
}

/**
 * The header of the schedule. It has a handle for each start time that all days have in common. Dragging the handle
 * moves this start time on every day.
 */
export function ScheduleHeader({ days, isCommercial, mover }: ScheduleHeaderProps) {
  const { everyDay } = useTexts(fullDays);
  const occurrences = getTimeOccurrencesMap(days, isCommercial);
  const columns = getAllPeriodsCombined(occurrences);

  return (
    <Table days={[{ periods: columns }]} rowHeight={STYLE_HEADER_ROW_HEIGHT}>
      {(width, _dayIndex, column) => {
        const { time } = columns[column];
        return (
          <div key={column} style={{ ...styles.column, width }}>
            {Number(occurrences.get(time)) >= DAYS_PER_WEEK && (
              <TimeHandle start={{ column }} time={time} mover={mover} label={everyDay} touchMargin={12}>
                <IconCircle style={styles.circle} />
              </TimeHandle>
            )}
          </div>
        );
      }}
    </Table>
  );
}

const styles = prefixStyles({
  column: { flex: "0 0 auto", minWidth: 0 },
  circle: { marginBottom: 8, fontSize: 16, color: "#426f99" },
});
