/**
 * Functions for residential schedules, in which several days often have the same period. They find and change these
 * periods together.
 */
import { copyWeek, type ScheduleDays, type SchedulePeriod } from "./_utils";
import type { PeriodPlace } from "./movePeriods";

/** Returns the period after the given period, which may be on the next day. */
export function getNextPeriodInSchedule(
  days: ScheduleDays,
  { dayIndex, periodIndex }: PeriodPlace,
): SchedulePeriod {
  return days[dayIndex].periods[periodIndex + 1] ?? days[(dayIndex + 1) % days.length].periods[0];
}

/** Returns for each day the period with the same name, start time and setpoints as the given period, or undefined. */
export function getDaysWithMatchingPeriod(
  days: ScheduleDays,
  { dayIndex, periodIndex }: PeriodPlace,
): (SchedulePeriod | undefined)[] {
  const { name, time, value } = days[dayIndex].periods[periodIndex];
  const isSame = (period: SchedulePeriod) =>
    period.name === name &&
    period.time === time &&
    value !== undefined &&
    period.value !== undefined &&
    period.value.heat === value.heat &&
    period.value.cool === value.cool;
  return days.map(({ periods }) => periods.find(isSame));
}

/** Changes the name and setpoints of the period that starts at `time`, on each of the selected days. */
export function updatePeriodOnSelectedDays(
  days: ScheduleDays,
  { time, name, value }: SchedulePeriod,
  selectedDays: readonly boolean[],
): ScheduleDays {
  const newDays = copyWeek(days);
  newDays.forEach(({ periods }, index) => {
    const period = selectedDays[index] && periods.find((each) => each.time === time);
    if (period) Object.assign(period, { name, value });
  });
  return newDays;
}
