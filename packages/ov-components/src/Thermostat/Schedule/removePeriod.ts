import { getTexts } from "ov-components/Locales/getTexts";
import { ThermostatSchedule as texts } from "ov-components/Locales/sections/ov_components/schedules/ThermostatSchedule";
import { copyWeek, type ScheduleDays } from "./_utils";
import type { PeriodPlace } from "./movePeriods";

/** Its time goes to the period before it. Gives the new week, or the reason why there is none. */
export function removePeriod(
  days: ScheduleDays,
  { dayIndex, periodIndex }: PeriodPlace,
  isCommercial: boolean,
): ScheduleDays | string {
  const newDays = copyWeek(days);
  const { periods } = newDays[dayIndex];
  if (isCommercial) {
    // With the occupied period goes the unoccupied one after it, but never the one at midnight.
    if (periods.length > 1) periods.splice(periodIndex, periods.length > 2 ? 2 : 1);
  } else if (periods.length === 1) {
    const { mustHaveOnePeriod, cannotDelete } = getTexts(texts);
    return `${mustHaveOnePeriod} ${cannotDelete}`;
  } else periods.splice(periodIndex, 1);
  return newDays;
}
