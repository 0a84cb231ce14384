import type { PeriodSetpoints, ScheduleDay, ScheduleDays, SchedulePeriod } from "./_utils";

/**
 * Parses a schedule from the server, where missing values may be null and numbers may be strings. Returns undefined
 * if any day or start time is invalid. If the invalid period were skipped instead, saving the schedule would delete
 * it at the thermostat.
 */
export const readWeek = (days: unknown): ScheduleDays | undefined => readAll(days, readDay);

function readDay(day: Told<ScheduleDay>): ScheduleDay | undefined {
  const periods = readAll(day.periods, readPeriod);
  return typeof day.name === "string" && periods ? { ...day, name: day.name, periods } : undefined;
}

function readPeriod(period: Told<SchedulePeriod>): SchedulePeriod | undefined {
  const time = readNumber(period.time);
  if (time === undefined) return undefined;
  const name = isTold(period.name) ? String(period.name) : undefined;
  return { ...period, name, time, value: readSetpoints(period.value ?? {}) };
}

function readSetpoints(value: Told<PeriodSetpoints>): PeriodSetpoints | undefined {
  const heat = readNumber(value.heat);
  const cool = readNumber(value.cool);
  return heat === undefined && cool === undefined ? undefined : { heat, cool };
}

/** A record from the server whose fields may be missing or have any type. */
type Told<Fields> = { [Name in keyof Fields]?: unknown };

const isTold = (value: unknown) => value !== undefined && value !== null && value !== "";

const readNumber = (value: unknown) =>
  isTold(value) && Number.isFinite(Number(value)) ? Number(value) : undefined;

/** Parses all items of a list. Returns undefined if an item is invalid or the list is empty. */
function readAll<Item>(list: unknown, read: (item: object) => Item | undefined): Item[] | undefined {
  const items = Array.isArray(list) ? list.map((item) => read(item ?? {})) : [];
  return items.length > 0 && !items.includes(undefined) ? (items as Item[]) : undefined;
}
