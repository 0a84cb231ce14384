import { expect, test } from "vitest";
import {
  getAllPeriodsCombined,
  getDeltaInMinutes,
  getFriendlyTimestamp,
  getTimeClampedToPeriods,
  getTimeOccurrencesMap,
  type ScheduleDays,
} from "./_utils";
import { addOrvelaPeriod, addVantorPeriod } from "./addPeriod";
import { isOccupied } from "./isOccupied";
import { moveStart } from "./movePeriods";
import { removePeriod } from "./removePeriod";

const names = ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"];
const limits = { maxPeriodsPerDay: 6, maxOccPeriodsPerDay: 3, newPeriodDuration: 60 };
const tooCloseBefore = "The preceding period is too close to create a new period.";
const tooCloseAfter = "The following period is too close to create a new period.";

/** Creates a schedule from the start times of each day. Every second period is occupied. */
const makeWeek = (...days: string[]): ScheduleDays =>
  names.map((name, day) => ({
    name,
    periods: (days[day] ?? days[days.length - 1])
      .split(" ")
      .map((time, i) => ({ name: i % 2 ? "Occupied" : "Unoccupied", time: Number(time) })),
  }));

/** Lists the start times of Tuesday, or the error message. */
const describeTuesday = (result: ScheduleDays | string | undefined) =>
  Array.isArray(result) ? result[1].periods.map(({ time }) => time).join(" ") : result;

const add =
  (periodIndex: number, maxPeriodsPerDay = 6) =>
  (days: ScheduleDays) =>
    addVantorPeriod(days, { dayIndex: 1, periodIndex }, { ...limits, maxPeriodsPerDay });
const remove = (periodIndex: number) => (days: ScheduleDays) =>
  removePeriod(days, { dayIndex: 1, periodIndex }, true);
const drag = (periodIndex: number, delta: number) => (days: ScheduleDays) => {
  const startTime = days[1].periods[periodIndex].time;
  return moveStart(days, { dayIndex: 1, periodIndex }, { startTime, delta }, true);
};
const dragColumn = (column: number, delta: number) => (days: ScheduleDays) => {
  const startTime = getAllPeriodsCombined(getTimeOccurrencesMap(days, true))[column].time;
  return moveStart(days, { column }, { startTime, delta }, true);
};

test.each([
  ["a period is added in the middle of the morning", "0 450 990", add(0), "0 195 255 450 990"],
  ["a period is added in the middle of the evening", "0 450 990", add(2), "0 450 990 1185 1245"],
  ["a new period in a morning of 90 minutes starts at midnight", "0 90 990", add(0), "0 0 60 90 990"],
  ["a new period in a morning of 105 minutes starts at 12:15", "0 105 990", add(0), "0 15 75 105 990"],
  ["a morning of 45 minutes is too short for a new period", "0 45 990", add(0), tooCloseBefore],
  ["a new period in an evening of 90 minutes ends at midnight", "0 450 1350", add(2), "0 450 1350 1380 1440"],
  ["a new period in an evening of an hour lasts half an hour", "0 450 1380", add(2), "0 450 1380 1410 1440"],
  ["an evening of 45 minutes is too short for a new period", "0 450 1395", add(2), tooCloseBefore],
  [
    "an hour before midnight is too short if a period starts at 12:15",
    "0 450 1380|0 450 1380|0 15 990",
    add(2),
    tooCloseAfter,
  ],
  ["an hour between two periods is too short for a new one", "0 450 600 660 990", add(2), tooCloseAfter],
  ["90 minutes are enough for a new period", "0 450 600 690 990", add(2), "0 450 600 630 660 690 990"],
  [
    "a day can't have more than the maximum number of periods",
    "0 60 120 180 240 300 360",
    add(6, 7),
    "Cannot create a new period. There is a maximum of 3 occupied periods per day.",
  ],
  ["a day can have the maximum number of periods", "0 60 120 180 240", add(4, 7), "0 60 120 180 240 810 870"],

  [
    "a new period can't end 15 minutes before one that starts at midnight",
    "0 450 1335|0 450 1335|0 0 990",
    add(2),
    tooCloseAfter,
  ],

  ["a drag by less than 15 minutes moves nothing", "0 450 990", drag(1, 14), undefined],
  ["a drag by 15 minutes moves the start of a period", "0 450 990", drag(1, 15), "0 465 990"],
  ["the start of the evening can be dragged to midnight", "0 450 990", drag(2, 2000), "0 450 1440"],
  ["a drag ends 30 minutes before the next start", "0 450 990|0 450 990|0 0 990", drag(2, 435), "0 450 1410"],
  ["a start at 11:46 PM snaps to midnight", "0 450 990|0 450 990|0 0 990", drag(2, 436), "0 450 1440"],
  ["a drag ends 30 minutes after the previous end", "0 450 1440|0 450 990", drag(1, -435), "0 30 990"],
  ["a start at 12:14 AM snaps to midnight", "0 450 1440|0 450 990", drag(1, -436), "0 0 990"],
  ["an occupied period can't shrink to nothing", "0 1410 1440|0 1410 1440|0 0 990", drag(2, -15), undefined],

  ["dragging a column moves its periods", "0 450 990", dragColumn(0, 15), "0 465 990"],
  ["a column stops half an hour after the one before it", "0 450 990", dragColumn(1, -2000), "0 450 480"],
  ["a column can be dragged to midnight", "0 450 990", dragColumn(1, 2000), "0 450 1440"],
  ["a column moves no other start times", "0 450 990|0 450 750|0 450 990", dragColumn(0, 30), "0 480 750"],

  ["removing an occupied period also removes the unoccupied one after it", "0 450 990", remove(1), "0"],
  ["removing an occupied period keeps the next occupied one", "0 450 990 1200", remove(1), "0 1200"],
  ["an occupied period at the end of the day is removed alone", "0 450 990 1200", remove(3), "0 450 990"],
])("commercial: %s", (_behaviour, days, change, expected) => {
  const week = makeWeek(...days.split("|"));
  const before = structuredClone(week);
  expect(describeTuesday(change(week))).toBe(expected);
  // The original schedule must not be modified, since it is kept for "Undo".
  expect(week).toEqual(before);
});

test.each([
  ["takes the first hour of the chosen period", "0 360 1080", 1, 6, "0 360 420 1080"],
  ["doesn't fit into a period of 80 minutes", "0 360 440", 1, 6, tooCloseAfter],
  ["leaves half an hour of a period of 90 minutes", "0 360 450", 1, 6, "0 360 420 450"],
  [
    "is refused if the day already has the maximum number",
    "0 360 720 1080",
    1,
    4,
    "Cannot create a new period. There is a maximum of 4 occupied periods per day.",
  ],
])("residential: a new period %s", (_behaviour, day, periodIndex, maxPeriodsPerDay, expected) => {
  const result = addOrvelaPeriod(
    makeWeek(day),
    { dayIndex: 1, periodIndex },
    { ...limits, maxPeriodsPerDay },
  );
  expect(describeTuesday(result)).toBe(expected);
});

test("residential: the only period of a day can't be removed", () => {
  const removeFirst = (day: string) =>
    describeTuesday(removePeriod(makeWeek(day), { dayIndex: 1, periodIndex: 0 }, false));
  expect(removeFirst("0 360")).toBe("360");
  expect(removeFirst("360")).toBe(
    "A day must have at least one time period. You cannot delete the last time period.",
  );
});

test("new periods are named in the language of the schedule's other periods", () => {
  const french = makeWeek("0 450 990");
  for (const { periods } of french)
    for (const period of periods) period.name = isOccupied(period) ? "Occupé" : "Inoccupé";
  const days = add(0)(french) as ScheduleDays;
  expect(days[1].periods.map(({ name }) => name)).toEqual([
    "Inoccupé",
    "Occupé",
    "Inoccupé",
    "Occupé",
    "Inoccupé",
  ]);
});

test.each([
  [0, "12:00", "12:00 AM"],
  [5, "12:05", "12:05 AM"],
  [60, "1:00", "1:00 AM"],
  [450, "7:30", "7:30 AM"],
  [720, "12:00", "12:00 PM"],
  [765, "12:45", "12:45 PM"],
  [1425, "11:45", "11:45 PM"],
  [1440, "12:00", "12:00 AM"],
])("minute %i is formatted as %s or, with AM and PM, as %s", (minutes, shown, read) => {
  expect([getFriendlyTimestamp(minutes), getFriendlyTimestamp(minutes, true)]).toEqual([shown, read]);
});

test.each([
  [11, 15],
  [10, 14],
  [-10, -14],
])("a drag by %i of 1056 pixels means %i minutes", (pixels, minutes) => {
  expect(getDeltaInMinutes(pixels, 1056)).toBe(minutes);
});

test.each([
  ["0 360 1080", 1, 14, 360],
  ["0 360 1080", 1, -16, 345],
  ["0 360 1080", 1, 1000, 1050],
  ["0 360 1080", 1, -1000, 30],
  ["0 360 1080", 2, 1000, 1410],
  ["0 360 1080", 0, -100, 0],
  ["0 20 40", 1, 1000, 10],
])("residential: in %s, period %i moved by %i minutes starts at %i", (day, position, delta, expected) => {
  const { periods } = makeWeek(day)[0];
  expect(getTimeClampedToPeriods(periods, position, periods[position].time, delta)).toBe(expected);
});
