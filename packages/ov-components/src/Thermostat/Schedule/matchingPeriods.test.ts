import { expect, test } from "vitest";
import type { ScheduleDays } from "./_utils";
import {
  getDaysWithMatchingPeriod,
  getNextPeriodInSchedule,
  updatePeriodOnSelectedDays,
} from "./matchingPeriods";

const wake = { name: "Wake", time: 360, value: { heat: 68, cool: 76 } };
const sleep = { name: "Sleep", time: 1320, value: { heat: 65, cool: 78 } };
const makeWeek = (...wakes: object[]): ScheduleDays =>
  wakes.map((changes, day) => ({ name: `day ${day}`, periods: [{ ...wake, ...changes }, sleep] }));

test("periods match if they have the same name, start and setpoints", () => {
  const days = makeWeek(
    {},
    {},
    { name: "wake" },
    { time: 375 },
    { value: { heat: 68, cool: 78 } },
    { value: undefined },
  );
  const findDays = (dayIndex: number) =>
    getDaysWithMatchingPeriod(days, { dayIndex, periodIndex: 0 }).map(Boolean);
  expect(findDays(0)).toEqual([true, true, false, false, false, false]);
  // A period without setpoints matches no other period.
  expect(findDays(5)).toEqual(Array(6).fill(false));
});

test("the last period of a day ends when the next day's first one starts, also at the end of the week", () => {
  const days = makeWeek({ time: 390 }, { time: 0 });
  const findEnd = (dayIndex: number, periodIndex: number) =>
    getNextPeriodInSchedule(days, { dayIndex, periodIndex }).time;
  expect([findEnd(0, 0), findEnd(0, 1), findEnd(1, 1)]).toEqual([1320, 0, 390]);
});

test("a changed period replaces those with the same start on the selected days, in a copy of the schedule", () => {
  const days = makeWeek({}, {}, { time: 375 });
  const changed = { ...wake, name: "Up", value: { heat: 70, cool: 75 } };
  const result = updatePeriodOnSelectedDays(days, changed, [true, false, true]);
  expect(result.map(({ periods }) => periods[0].name)).toEqual(["Up", "Wake", "Wake"]);
  expect(days).toEqual(makeWeek({}, {}, { time: 375 }));
});
