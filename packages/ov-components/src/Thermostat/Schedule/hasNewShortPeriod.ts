import { MIN_PERIOD_DURATION, MINUTES_PER_DAY, type ScheduleDays } from "./_utils";

/**
 * Whether a change of a commercial week leaves people less than half an hour before they come or go again. What was
 * so before the change may stay: nobody could change anything else in that week.
 */
export const hasNewShortPeriod = (days: ScheduleDays, newDays: ScheduleDays) =>
  countShortPeriods(newDays) > countShortPeriods(days);

function countShortPeriods(days: ScheduleDays): number {
  const lengths = days.flatMap(({ periods }, dayIndex) => {
    const starts = periods.slice(1).map(({ time }) => time);
    const firstStartAfter = days[(dayIndex + 1) % days.length].periods[1]?.time ?? MINUTES_PER_DAY;
    const night = MINUTES_PER_DAY - (starts.at(-1) ?? 0) + firstStartAfter;
    // Without a night people stay past midnight.
    return [...starts.slice(1).map((start, i) => start - starts[i]), night || MINUTES_PER_DAY];
  });
  return lengths.filter((length) => length < MIN_PERIOD_DURATION).length;
}
