import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";
import { getPeriodDurationWithinDay, MINUTES_PER_DAY, type ScheduleDay } from "./_utils";

interface TableProps {
  days: readonly (Pick<ScheduleDay, "periods"> & { name?: string })[];
  rowHeight: number;
  /** Of the rules around the rows. */
  lineColor?: string;
  /** The cell of one period. Its width tells how long that is: "0%" for one without length. */
  children: (width: string, dayIndex: number, periodIndex: number) => ReactNode;
  /** What fills a day before its first period. */
  carryOver?: (width: string, dayIndex: number) => ReactNode;
}

/** A row for each day, on which the left edge of every period stands at its time. */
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

/** In percent, with three decimals. */
function getShareOfDay(periods: ScheduleDay["periods"], periodIndex: number) {
  const share = (getPeriodDurationWithinDay(periods, periodIndex) / MINUTES_PER_DAY) * 100;
  return Math.round(share * 1000) / 1000;
}

const styles = prefixStyles({
  row: {
    boxSizing: "border-box",
    display: "flex",
    // Packed against the end of the day, where every row ends.
    justifyContent: "flex-end",
    // Room for the handle of a period that starts at the next midnight.
    paddingRight: "1em",
    borderStyle: "solid",
    borderWidth: "1px 1px 0 0",
  },
});
