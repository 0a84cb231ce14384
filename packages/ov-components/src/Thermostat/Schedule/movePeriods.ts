/** What a drag makes of a week: a new week, or nothing where it changes none. */
import {
  getAllPeriodsCombined,
  getTimeClampedToPeriods,
  getTimeOccurrencesMap,
  MIN_PERIOD_DURATION,
  MINUTES_PER_DAY,
  type MidnightBuffers,
  type ScheduleDays,
  type SchedulePeriod,
  VANTOR_MIN_MIDNIGHT_BUFFER,
} from "./_utils";
import { hasNewShortPeriod } from "./hasNewShortPeriod";

export interface PeriodPlace {
  dayIndex: number;
  periodIndex: number;
}

/** What a handle moves: one period, or all that start at the same time. That one is counted among the times of the week. */
export type Start = PeriodPlace | { column: number };

/** The whole way since the drag began: a move that comes late or twice makes no difference. */
export interface Move {
  startTime: number;
  delta: number;
}

export const moveStart = (days: ScheduleDays, start: Start, move: Move, isCommercial: boolean) =>
  "column" in start
    ? moveColumn(days, start.column, move, isCommercial)
    : movePeriod(days, start, move, isCommercial);

/** A commercial period that is dragged as near to midnight starts at midnight. */
const PERIOD_SNAP = 14;
const COLUMN_SNAP = 15;

function movePeriod(
  days: ScheduleDays,
  { dayIndex, periodIndex }: PeriodPlace,
  move: Move,
  isCommercial: boolean,
): ScheduleDays | undefined {
  const { periods } = days[dayIndex];
  const time = isCommercial
    ? findVantorTime(periods, periodIndex, move, getVantorBuffers(days, dayIndex), PERIOD_SNAP)
    : getTimeClampedToPeriods(periods, periodIndex, move.startTime, move.delta);
  return setTime(days, [periods[periodIndex]], time, isCommercial);
}

function moveColumn(
  days: ScheduleDays,
  column: number,
  move: Move,
  isCommercial: boolean,
): ScheduleDays | undefined {
  const starts = getAllPeriodsCombined(getTimeOccurrencesMap(days, isCommercial));
  const movable = days.flatMap(({ periods }) => (isCommercial ? periods.slice(1) : periods));
  const moved = movable.filter(({ time }) => time === starts[column].time);
  // All times of the week stand in the place of a day's periods, behind the one that stays at midnight.
  const time = isCommercial
    ? findVantorTime([{ time: 0 }, ...starts], column + 1, move, getVantorBuffers(days, 0), COLUMN_SNAP)
    : getTimeClampedToPeriods(starts, column, move.startTime, move.delta);
  return setTime(days, moved, time, isCommercial);
}

function setTime(days: ScheduleDays, moved: SchedulePeriod[], time: number, isCommercial: boolean) {
  if (moved[0].time === time) return undefined;
  const newDays = days.map((day) => ({
    ...day,
    periods: day.periods.map((period) => (moved.includes(period) ? { ...period, time } : period)),
  }));
  return isCommercial && hasNewShortPeriod(days, newDays) ? undefined : newDays;
}

function findVantorTime(
  periods: SchedulePeriod[],
  position: number,
  { startTime, delta }: Move,
  buffers: MidnightBuffers,
  snap: number,
) {
  const time = getTimeClampedToPeriods(periods, position, startTime, delta, true, buffers);
  const target = startTime + delta;
  const isLast = position === periods.length - 1;
  // The buffers keep a period away from midnight, and yet it may start there: then people stay past midnight.
  if (isLast && target >= MINUTES_PER_DAY - snap && time < MINUTES_PER_DAY - VANTOR_MIN_MIDNIGHT_BUFFER) {
    return MINUTES_PER_DAY;
  }
  return position === 1 && target <= snap && time > VANTOR_MIN_MIDNIGHT_BUFFER ? 0 : time;
}

/** They keep half an hour between the last start before a midnight and the first one after it. */
function getVantorBuffers(days: ScheduleDays, dayIndex: number): MidnightBuffers {
  const lastStartBefore = days.at(dayIndex - 1)?.periods.at(-1)?.time ?? 0;
  const firstStartAfter = days[(dayIndex + 1) % days.length].periods[1]?.time ?? MIN_PERIOD_DURATION;
  return {
    morningBuffer: Math.max(0, lastStartBefore - (MINUTES_PER_DAY - MIN_PERIOD_DURATION)),
    eveningBuffer: Math.max(0, MIN_PERIOD_DURATION - firstStartAfter),
  };
}
