import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";
import { getPeriodDurationWithinDay, MINUTES_PER_DAY, type ScheduleDay } from "./_utils";

interface TableProps {
  days: readonly (Pick<ScheduleDay, "periods"> & { name?: string })[];
  rowHeight: number;
  /** The colour of the lines around the rows. */
  lineColor?: string;
  /** Renders the cell of a period. `width` is the period's share of the day, such as "25%". */
  children: (width: string, dayIndex: number, periodIndex: number) => ReactNode;
  /** Renders the time before a day's first period, which belongs to the last period of the previous day. */
  carryOver?: (width: string, dayIndex: number) => ReactNode;
}

/** A row for each day. The position and width of the cells correspond to the times of the periods. */
export function Table({ days, rowHeight, lineColor = "transparent", children, carryOver }: TableProps) {
  return days.map(({ name, periods }, dayIndex) => {
    const shares = periods.map((_, periodIndex) => getShareOfDay(periods, periodIndex));
    const rest = shares.reduce((total, share) => total - share, 100);
    return (
      <div
        key={name ?? dayIndex}
        data-component-section="Table-Row"
        style={{ ...styles.row, height: rowHeight, borderColor: lineColor }}
      >
        {carryOver?.(`${rest}%`, dayIndex)}
        {shares.map((share, periodIndex) => children(`${share}%`, dayIndex, periodIndex))}
      </div>
    );
  });
}

/** A period's share of the day in percent, with three decimals. */
function getShareOfDay(periods: ScheduleDay["periods"], periodIndex: number) {
  const share = (getPeriodDurationWithinDay(periods, periodIndex) / MINUTES_PER_DAY) * 100;
  return Math.round(share * 1000) / 1000;
}

const styles = prefixStyles({
  row: {
    boxSizing: "border-box",
    display: "flex",
    // Aligns the last cell with the end of the day, since the first period may start after midnight.
    justifyContent: "flex-end",
    // Leaves space for the handle of a period that starts at the very end of the day.
    paddingRight: "1em",
    borderStyle: "solid",
    borderWidth: "1px 1px 0 0",
  },
});
