/** The types of a thermostat's weekly schedule and functions for its times. */
import { getTexts } from "ov-components/Locales/getTexts";
import { ThermostatSchedule as texts } from "ov-components/Locales/sections/ov_components/schedules/ThermostatSchedule";

/** The setpoints of a period. A thermostat that only heats or only cools has just one of them. */
export interface PeriodSetpoints {
  heat?: number;
  cool?: number;
}

/**
 * A period lasts until the next period starts, which may be on the next day. Commercial thermostats have only
 * occupied and unoccupied periods, which are told apart by their names. Each day of a commercial schedule begins with
 * an unoccupied period at midnight, which can't be moved. The length of this period is 0 if an occupied period starts
 * at midnight too.
 */
export interface SchedulePeriod {
  name?: string;
  /** The period's start in minutes after midnight, up to 1440. */
  time: number;
  value?: PeriodSetpoints;
}

export interface ScheduleDay {
  /** The server's name of the day, such as "Mon". */
  name: string;
  /** At least one period, sorted by time. */
  periods: SchedulePeriod[];
}

/** The seven days of a week. The last day is followed by the first. */
export type ScheduleDays = ScheduleDay[];

/** Copies a schedule before it is changed. The original must not be modified, since "Undo" may restore it. */
export const copyWeek = (days: ScheduleDays): ScheduleDays =>
  days.map((day) => ({ ...day, periods: day.periods.map((period) => ({ ...period })) }));

export const MIN_PERIOD_INCREMENT = 15;
export const MIN_PERIOD_DURATION = 30;
export const MINUTES_PER_DAY = 24 * 60;

export const STYLE_PERIOD_TIME_WIDTH = 20;
export const STYLE_ROW_HEIGHT = 44;
export const STYLE_HEADER_ROW_HEIGHT = 24;
/** The minimum width of the schedule in pixels. It gives each step of a drag at least 11 px. */
export const STYLE_MIN_SCHEDULE_WIDTH =
  (MINUTES_PER_DAY / MIN_PERIOD_INCREMENT) * (STYLE_PERIOD_TIME_WIDTH / 2 + 1);

/** Half of the shortest time for which a building can be unoccupied around midnight, in minutes. */
export const VANTOR_MIN_MIDNIGHT_BUFFER = MIN_PERIOD_DURATION / 2;
export const VANTOR_MIN_MIDNIGHT_DURATION = MIN_PERIOD_DURATION * 2;
/** Before 1:45 AM and after 10:15 PM, `addVantorPeriod` follows special rules for new periods near midnight. */
export const VANTOR_MORNING_THRESHOLD = 3 * MIN_PERIOD_DURATION + VANTOR_MIN_MIDNIGHT_BUFFER;
export const VANTOR_EVENING_THRESHOLD = MINUTES_PER_DAY - VANTOR_MORNING_THRESHOLD;

/** Formats a time as "7:30", with a 12-hour clock in every language. */
export function getFriendlyTimestamp(minutes: number, includeMeridiem = false): string {
  const hours = Math.floor(minutes / 60) % 24;
  const meridiem = hours >= 12 ? " PM" : " AM";
  const minutePart = String(Math.round(minutes % 60)).padStart(2, "0");
  return `${hours > 12 ? hours - 12 : hours || 12}:${minutePart}${includeMeridiem ? meridiem : ""}`;
}

export const getFriendlyTimestampWithMeridiem = (minutes: number) => getFriendlyTimestamp(minutes, true);

/** Returns when a period ends: at the start of the next period, or at midnight. */
export const getEndWithinDay = (periods: readonly SchedulePeriod[], position: number) =>
  periods[position + 1]?.time ?? MINUTES_PER_DAY;

export const getPeriodDurationWithinDay = (periods: readonly SchedulePeriod[], position: number) =>
  Math.max(0, getEndWithinDay(periods, position) - periods[position].time);

/**
 * Counts how many periods of the week start at each time. If `isCommercial`, leaves out the first period of each day,
 * which can't be moved.
 */
export function getTimeOccurrencesMap(days: ScheduleDays, isCommercial: boolean): Map<number, number> {
  const occurrences = new Map<number, number>();
  for (const { periods } of days) {
    for (const { time } of isCommercial ? periods.slice(1) : periods) {
      occurrences.set(time, (occurrences.get(time) ?? 0) + 1);
    }
  }
  return occurrences;
}

/** Creates a period for each start time of the week and sorts them as if all were on one day. */
export function getAllPeriodsCombined(occurrences: Map<number, number>): SchedulePeriod[] {
  return [...occurrences.keys()].sort((left, right) => left - right).map((time) => ({ time }));
}

/** Converts a distance in pixels to minutes, where `width` is the width of a day. */
export const getDeltaInMinutes = (deltaX: number, width: number) =>
  Math.round(deltaX * (MINUTES_PER_DAY / width));

/** The minutes after and before midnight in which no period of a commercial thermostat may start. */
export interface MidnightBuffers {
  morningBuffer?: number;
  eveningBuffer?: number;
}

/**
 * Returns the new start time of a period that is moved from `start` by `displacement` minutes. The period moves in
 * whole steps and keeps the minimum distance to its neighbours. If there isn't enough space, only the distance to the
 * next period is kept.
 */
export function getTimeClampedToPeriods(
  periods: readonly SchedulePeriod[],
  position: number,
  start: number,
  displacement: number,
  isCommercial = false,
  { morningBuffer = 0, eveningBuffer = 0 }: MidnightBuffers = {},
): number {
  const isFirst = position <= (isCommercial ? 1 : 0);
  const isLast = position === periods.length - 1;
  const earliest = isCommercial ? morningBuffer : 0;
  const latest = MINUTES_PER_DAY - (isCommercial ? eveningBuffer : MIN_PERIOD_DURATION);
  const lower = isFirst ? earliest : periods[position - 1].time + MIN_PERIOD_DURATION;
  const upper = isLast ? latest : periods[position + 1].time - MIN_PERIOD_DURATION;
  const candidate = start + displacement - (displacement % MIN_PERIOD_INCREMENT);
  return Math.min(Math.max(candidate, lower), upper);
}

/**
 * Inserts `newPeriod` before the period with the same start time, and moves the start of that period by `duration`
 * minutes. Returns an error message if there isn't enough space. With `isVantorMidnight` the space isn't checked.
 */
export function addNewPeriod(
  periods: SchedulePeriod[],
  newPeriod: SchedulePeriod,
  duration: number,
  isVantorMidnight = false,
): string | undefined {
  const position = periods.findIndex(({ time }) => time === newPeriod.time);
  const existing = periods[position];
  const nextStart = periods.find(({ time }) => time > existing.time)?.time ?? MINUTES_PER_DAY;
  if (!isVantorMidnight && nextStart - existing.time < MIN_PERIOD_DURATION + duration) {
    return getTexts(texts).followingPeriod;
  }
  existing.time += duration;
  periods.splice(position, 0, newPeriod);
  return undefined;
}
