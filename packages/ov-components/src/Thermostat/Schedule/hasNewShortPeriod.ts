import { MIN_PERIOD_DURATION, MINUTES_PER_DAY, type ScheduleDays } from "./_utils";

/**
 * Whether a change to a commercial schedule creates an occupied or unoccupied time of less than half an hour. Short
 * times that existed before are allowed, since otherwise nothing else in the schedule could be changed.
 */
export const hasNewShortPeriod = (days: ScheduleDays, newDays: ScheduleDays) =>
  countShortPeriods(newDays) > countShortPeriods(days);

function countShortPeriods(days: ScheduleDays): number {
  const lengths = days.flatMap(({ periods }, dayIndex) => {
    const starts = periods.slice(1).map(({ time }) => time);
    const firstStartAfter = days[(dayIndex + 1) % days.length].periods[1]?.time ?? MINUTES_PER_DAY;
    const night = MINUTES_PER_DAY - (starts.at(-1) ?? 0) + firstStartAfter;
    // Doesn't count a `night` of 0 minutes as short. Without unoccupied time at midnight, the occupied period goes on
    // into the next day.
    return [...starts.slice(1).map((start, i) => start - starts[i]), night || MINUTES_PER_DAY];
  });
  return lengths.filter((length) => length < MIN_PERIOD_DURATION).length;
}
