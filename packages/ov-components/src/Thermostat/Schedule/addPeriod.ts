/** Functions that add a period within an existing period. They return the changed schedule, or an error message. */
import { getTexts } from "ov-components/Locales/getTexts";
import { ThermostatSchedule as texts } from "ov-components/Locales/sections/ov_components/schedules/ThermostatSchedule";
import type { Locale } from "ov-components/Locales/Text";
import { template } from "ov-components/Locales/template";
import {
  addNewPeriod,
  copyWeek,
  getEndWithinDay,
  MIN_PERIOD_DURATION,
  MIN_PERIOD_INCREMENT,
  MINUTES_PER_DAY,
  type ScheduleDay,
  type ScheduleDays,
  VANTOR_EVENING_THRESHOLD,
  VANTOR_MIN_MIDNIGHT_BUFFER,
  VANTOR_MIN_MIDNIGHT_DURATION,
  VANTOR_MORNING_THRESHOLD,
} from "./_utils";
import { hasNewShortPeriod } from "./hasNewShortPeriod";
import type { PeriodPlace } from "./movePeriods";

export interface PeriodLimits {
  /** The maximum number of periods on one day. */
  maxPeriodsPerDay: number;
  /**
   * The maximum number of occupied periods on one day. Only the error message of the commercial edition uses this
   * number.
   */
  maxOccPeriodsPerDay: number;
  newPeriodDuration: number;
}

/** Adds a period in the residential edition. The new period takes the first part of the chosen period. */
export function addOrvelaPeriod(
  days: ScheduleDays,
  { dayIndex, periodIndex }: PeriodPlace,
  { maxPeriodsPerDay, newPeriodDuration }: PeriodLimits,
): ScheduleDays | string {
  const newDays = copyWeek(days);
  const { periods } = newDays[dayIndex];
  if (periods.length >= maxPeriodsPerDay) return describeLimit(maxPeriodsPerDay);
  const newPeriod = { ...periods[periodIndex], name: getTexts(texts).newPeriod };
  return addNewPeriod(periods, newPeriod, newPeriodDuration) ?? newDays;
}

/** Adds an occupied period in the commercial edition, in the middle of the chosen unoccupied period. */
export function addVantorPeriod(
  days: ScheduleDays,
  { dayIndex, periodIndex }: PeriodPlace,
  { maxPeriodsPerDay, maxOccPeriodsPerDay, newPeriodDuration }: PeriodLimits,
): ScheduleDays | string {
  const newDays = copyWeek(days);
  const { periods } = newDays[dayIndex];
  if (periods.length >= maxPeriodsPerDay) return describeLimit(maxOccPeriodsPerDay);

  const { name, time: start, value } = periods[periodIndex];
  const gap = {
    start,
    end: getEndWithinDay(periods, periodIndex),
    previousDay: days.at(dayIndex - 1) as ScheduleDay,
    nextDay: days[(dayIndex + 1) % days.length],
  };
  const { before, length } = fitIntoGap(gap, newPeriodDuration);
  const refusal = findMidnightRefusal(gap, before + length);
  if (refusal) return refusal;

  // Names the new periods in the language of the schedule's other periods, since the server stores the names.
  const { occupied, unoccupied } = getTexts(texts, findLanguage(name));
  const isAtMidnight = isMorning(gap) || isEvening(gap);
  const add = (newName: string, time: number, duration: number) =>
    addNewPeriod(periods, { name: newName, time, value }, duration, isAtMidnight);
  // Adds the occupied period first if there is no unoccupied time before it, since `addNewPeriod` inserts a period
  // before the existing period with the same start time.
  const failure =
    before > 0
      ? (add(unoccupied, start, before) ?? add(occupied, start + before, length))
      : (add(occupied, start, length) ?? add(unoccupied, start, before));
  if (failure) return failure;
  if (!hasNewShortPeriod(days, newDays)) return newDays;
  return isMorning(gap) ? getTexts(texts).precedingPeriod : getTexts(texts).followingPeriod;
}

/** The chosen unoccupied period, from `start` to `end` within its day, and the days around it. */
interface Gap {
  start: number;
  end: number;
  previousDay: ScheduleDay;
  nextDay: ScheduleDay;
}

const isMorning = ({ end }: Gap) => end <= VANTOR_MORNING_THRESHOLD;
const isEvening = ({ start, end }: Gap) => end === MINUTES_PER_DAY && start >= VANTOR_EVENING_THRESHOLD;

/** Returns the unoccupied time before the new period and the new period's length, in minutes. */
function fitIntoGap(gap: Gap, longest: number) {
  const before = findTimeBefore(gap, longest);
  const isNearMidnight = gap.end >= VANTOR_EVENING_THRESHOLD;
  const isNextDayEarly = gap.nextDay.periods[1]?.time === VANTOR_MIN_MIDNIGHT_BUFFER;
  const afterMidnight = isNextDayEarly ? VANTOR_MIN_MIDNIGHT_BUFFER : 0;
  const after = isNearMidnight ? afterMidnight : MIN_PERIOD_DURATION;
  const room = gap.end - gap.start - before - after;
  return { before, length: Math.min(Math.max(room, MIN_PERIOD_DURATION), longest) };
}

function findTimeBefore(gap: Gap, length: number) {
  const { start, end, previousDay } = gap;
  if (isMorning(gap)) {
    const isPreviousDayLate =
      previousDay.periods.at(-1)?.time === MINUTES_PER_DAY - VANTOR_MIN_MIDNIGHT_BUFFER;
    return isPreviousDayLate || end === VANTOR_MORNING_THRESHOLD ? VANTOR_MIN_MIDNIGHT_BUFFER : 0;
  }
  if (isEvening(gap) || end - start <= 3 * MIN_PERIOD_DURATION) return MIN_PERIOD_DURATION;
  return Math.round((end - start - length) / 2 / MIN_PERIOD_INCREMENT) * MIN_PERIOD_INCREMENT;
}

function findMidnightRefusal(gap: Gap, newLength: number): string | undefined {
  const { start, end, nextDay } = gap;
  const { precedingPeriod, followingPeriod } = getTexts(texts);
  if (isMorning(gap)) {
    return newLength + MIN_PERIOD_DURATION > end || start > 0 ? precedingPeriod : undefined;
  }
  if (start < VANTOR_EVENING_THRESHOLD) return undefined;
  if (end < MINUTES_PER_DAY) return followingPeriod;
  if (start > MINUTES_PER_DAY - VANTOR_MIN_MIDNIGHT_DURATION) return precedingPeriod;
  const firstStartAfter = (nextDay.periods[1] ?? nextDay.periods[0]).time;
  const isTooClose = start + newLength === MINUTES_PER_DAY && firstStartAfter === VANTOR_MIN_MIDNIGHT_BUFFER;
  return isTooClose ? followingPeriod : undefined;
}

const describeLimit = (limit: number) =>
  template(getTexts(texts).cannotCreateTemplate, { maxOccPeriodsPerDay: limit });

function findLanguage(unoccupiedName = ""): Locale | undefined {
  const words = Object.entries(texts.unoccupied) as [Locale, string][];
  return words.find(([, word]) => word.toLowerCase() === unoccupiedName.toLowerCase())?.[0];
}
