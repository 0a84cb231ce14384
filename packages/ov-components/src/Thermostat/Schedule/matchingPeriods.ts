/** Days of a home often share a period, which is then changed on all of them at once. */
import { copyWeek, type ScheduleDays, type SchedulePeriod } from "./_utils";
import type { PeriodPlace } from "./movePeriods";

/** The one that takes over from a period, on the next day after the last one. */
export function getNextPeriodInSchedule(
  days: ScheduleDays,
  { dayIndex, periodIndex }: PeriodPlace,
): SchedulePeriod {
  return days[dayIndex].periods[periodIndex + 1] ?? days[(dayIndex + 1) % days.length].periods[0];
}

/** For each day its period that equals the given one, or nothing. */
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

/** Gives the period that starts at the same time on each selected day a new name and new setpoints. */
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
