/** A thermostat's week as the server has it, and the rules of time that hold in it. */
import { getTexts } from "ov-components/Locales/getTexts";
import { ThermostatSchedule as texts } from "ov-components/Locales/sections/ov_components/schedules/ThermostatSchedule";

/** One of them where the thermostat only heats or only cools. */
export interface SetpointPair {
  heat?: number;
  cool?: number;
}

/**
 * It lasts until the next one starts, the day's last one into the next day. Commercial thermostats only know
 * occupied and unoccupied periods, by their names. Each of their days begins with an unoccupied one at midnight,
 * which stays there; it has no length when people come at midnight.
 */
export interface SchedulePeriod {
  name?: string;
  /** Minutes after midnight, up to 1440. */
  time: number;
  value?: SetpointPair;
}

export interface ScheduleDay {
  /** "Mon" */
  name: string;
  /** At least one, in the order of their times. */
  periods: SchedulePeriod[];
}

/** Seven days. The one after the last is the first. */
export type ScheduleDays = ScheduleDay[];

/** A week is never changed in place: the steps that can be undone share their days. */
export const copyWeek = (days: ScheduleDays): ScheduleDays =>
  days.map((day) => ({ ...day, periods: day.periods.map((period) => ({ ...period })) }));

export const MIN_PERIOD_INCREMENT = 15;
export const MIN_PERIOD_DURATION = 30;
export const MINUTES_PER_DAY = 24 * 60;

export const STYLE_PERIOD_TIME_WIDTH = 20;
export const STYLE_ROW_HEIGHT = 44;
export const STYLE_HEADER_ROW_HEIGHT = 24;
/** Each step of a drag has 11 pixels at the least. */
export const STYLE_MIN_SCHEDULE_WIDTH =
  (MINUTES_PER_DAY / MIN_PERIOD_INCREMENT) * (STYLE_PERIOD_TIME_WIDTH / 2 + 1);

/** Unoccupied time that is kept beside midnight. */
export const VANTOR_MIN_MIDNIGHT_BUFFER = MIN_PERIOD_DURATION / 2;
export const VANTOR_MIN_MIDNIGHT_DURATION = MIN_PERIOD_DURATION * 2;
/** Until 1:45 AM and from 10:15 PM on, midnight is in the way of a new period. */
export const VANTOR_MORNING_THRESHOLD = 3 * MIN_PERIOD_DURATION + VANTOR_MIN_MIDNIGHT_BUFFER;
export const VANTOR_EVENING_THRESHOLD = MINUTES_PER_DAY - VANTOR_MORNING_THRESHOLD;

/** "7:30", on a 12-hour clock in every language. */
export function getFriendlyTimestamp(minutes: number, includeMeridiem = false): string {
  const hours = Math.floor(minutes / 60) % 24;
  const meridiem = hours >= 12 ? " PM" : " AM";
  const minutePart = String(Math.round(minutes % 60)).padStart(2, "0");
  return `${hours > 12 ? hours - 12 : hours || 12}:${minutePart}${includeMeridiem ? meridiem : ""}`;
}

export const getFriendlyTimestampWithMeridiem = (minutes: number) => getFriendlyTimestamp(minutes, true);

/** When the period after this one starts, or midnight. */
export const getEndWithinDay = (periods: readonly SchedulePeriod[], position: number) =>
  periods[position + 1]?.time ?? MINUTES_PER_DAY;

export const getPeriodDurationWithinDay = (periods: readonly SchedulePeriod[], position: number) =>
  Math.max(0, getEndWithinDay(periods, position) - periods[position].time);

/** How many periods start at each time. Those that stay at midnight don't count. */
export function getTimeOccurrencesMap(days: ScheduleDays, isCommercial: boolean): Map<number, number> {
  const occurrences = new Map<number, number>();
  for (const { periods } of days) {
    for (const { time } of isCommercial ? periods.slice(1) : periods) {
      occurrences.set(time, (occurrences.get(time) ?? 0) + 1);
    }
  }
  return occurrences;
}

/** One entry for each time at which any period starts, as if all were on one day. */
export function getAllPeriodsCombined(occurrences: Map<number, number>): SchedulePeriod[] {
  return [...occurrences.keys()].sort((left, right) => left - right).map((time) => ({ time }));
}

/** What a way in pixels stands for where `width` pixels are a day. */
export const getDeltaInMinutes = (deltaX: number, width: number) =>
  Math.round(deltaX * (MINUTES_PER_DAY / width));

/** How long after midnight and before it no commercial period may start. */
export interface MidnightBuffers {
  morningBuffer?: number;
  eveningBuffer?: number;
}

/**
 * When a period starts that is moved from `start` by so many minutes: by whole steps, and no nearer to its neighbours
 * than allowed. Where there is no room at all, the following one counts.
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
 * Puts a period in front of the one that starts at the same time, which then starts later by `duration`. Gives the
 * reason where there is no room; `isVantorMidnight` doesn't ask for any.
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
