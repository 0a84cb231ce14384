import { getTexts } from "ov-components/Locales/getTexts";
import { ThermostatSchedule as texts } from "ov-components/Locales/sections/ov_components/schedules/ThermostatSchedule";
import { copyWeek, type ScheduleDays } from "./_utils";
import type { PeriodPlace } from "./movePeriods";

/** Removes a period, so that the previous period lasts longer. Returns the changed schedule, or an error message. */
export function removePeriod(
  days: ScheduleDays,
  { dayIndex, periodIndex }: PeriodPlace,
  isCommercial: boolean,
): ScheduleDays | string {
  const newDays = copyWeek(days);
  const { periods } = newDays[dayIndex];
  if (isCommercial) {
    // Removes the occupied period together with the unoccupied period after it, if there is one.
    if (periods.length > 1) periods.splice(periodIndex, periods.length > 2 ? 2 : 1);
  } else if (periods.length === 1) {
    const { mustHaveOnePeriod, cannotDelete } = getTexts(texts);
    return `${mustHaveOnePeriod} ${cannotDelete}`;
  } else periods.splice(periodIndex, 1);
  return newDays;
}
