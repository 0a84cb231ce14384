/** Functions that move the start of periods. They return the changed schedule, or undefined if nothing has changed. */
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

/**
 * What a handle moves: one period, or all periods that start at the same time. `column` is the index of that time
 * among all start times of the week.
 */
export type Start = PeriodPlace | { column: number };

/** A movement in minutes, relative to the start of the drag. A delayed or repeated movement therefore does no harm. */
export interface Move {
  startTime: number;
  delta: number;
}

export const moveStart = (days: ScheduleDays, start: Start, move: Move, isCommercial: boolean) =>
  "column" in start
    ? moveColumn(days, start.column, move, isCommercial)
    : movePeriod(days, start, move, isCommercial);

/** If a period of a commercial thermostat is dragged to within this many minutes of midnight, it snaps to midnight. */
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
  // Treats all start times of the week like the periods of one day. A commercial day also has a first period at
  // midnight, which can't be moved.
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
  // Snaps the period to midnight. It may start exactly at midnight even where it may not start shortly before or after
  // midnight, since the building then stays occupied overnight.
  if (isLast && target >= MINUTES_PER_DAY - snap && time < MINUTES_PER_DAY - VANTOR_MIN_MIDNIGHT_BUFFER) {
    return MINUTES_PER_DAY;
  }
  return position === 1 && target <= snap && time > VANTOR_MIN_MIDNIGHT_BUFFER ? 0 : time;
}

/**
 * Returns how many minutes to keep free after and before midnight, so that there is at least half an hour between the
 * last start of a day and the first start of the next day.
 */
function getVantorBuffers(days: ScheduleDays, dayIndex: number): MidnightBuffers {
  const lastStartBefore = days.at(dayIndex - 1)?.periods.at(-1)?.time ?? 0;
  const firstStartAfter = days[(dayIndex + 1) % days.length].periods[1]?.time ?? MIN_PERIOD_DURATION;
  return {
    morningBuffer: Math.max(0, lastStartBefore - (MINUTES_PER_DAY - MIN_PERIOD_DURATION)),
    eveningBuffer: Math.max(0, MIN_PERIOD_DURATION - firstStartAfter),
  };
}
