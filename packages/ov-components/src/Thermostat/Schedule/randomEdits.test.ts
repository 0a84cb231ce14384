import { expect, test } from "vitest";
import {
  getAllPeriodsCombined,
  getTimeOccurrencesMap,
  MIN_PERIOD_DURATION,
  MINUTES_PER_DAY,
  type ScheduleDays,
} from "./_utils";
import { addVantorPeriod } from "./addPeriod";
import { isOccupied } from "./isOccupied";
import { moveStart } from "./movePeriods";
import { removePeriod } from "./removePeriod";

const limits = { maxPeriodsPerDay: 6, maxOccPeriodsPerDay: 3, newPeriodDuration: 60 };

/**
 * When the building opens on each day, in minutes after midnight. 454 isn't a multiple of 15, since users can set any
 * time at the thermostat.
 */
const openingTimes = [450, 454, 450, 450, 450, 450, 450];

const startingWeek: ScheduleDays = openingTimes.map((time, day) => ({
  name: String(day),
  periods: [
    { name: "Unoccupied", time: 0 },
    { name: "Occupied", time },
    { name: "Unoccupied", time: day < 5 ? 990 : 750 },
  ],
}));

/**
 * Returns a function that gives random integers from 0 to below `limit`. The same seed always gives the same numbers.
 */
function startRandom(seed: number) {
  let state = seed;
  return (limit: number) => {
    state = (state * 48271) % 2147483647;
    return state % limit;
  };
}

function editAtRandom(days: ScheduleDays, random: (limit: number) => number) {
  const dayIndex = random(days.length);
  const { periods } = days[dayIndex];
  const pick = (isOffered: (index: number) => boolean) => {
    const offered = periods.map((_, index) => index).filter(isOffered);
    return { dayIndex, periodIndex: offered[random(offered.length)] ?? 0 };
  };
  const delta = random(2) ? random(3000) - 1500 : random(200) - 100;
  const edit = random(10);

  if (edit < 4) {
    const isLong = (index: number) => (periods[index + 1]?.time ?? MINUTES_PER_DAY) > periods[index].time;
    const place = pick((index) => !isOccupied(periods[index]) && isLong(index));
    return addVantorPeriod(days, place, limits);
  }
  if (edit === 4) {
    const place = pick((index) => isOccupied(periods[index]));
    return place.periodIndex > 0 ? removePeriod(days, place, true) : days;
  }
  if (edit === 5) {
    const occurrences = getTimeOccurrencesMap(days, true);
    const columns = getAllPeriodsCombined(occurrences);
    const shared = columns.flatMap(({ time }, index) => (Number(occurrences.get(time)) >= 7 ? index : []));
    const column = shared[random(shared.length)];
    if (column === undefined) return days;
    return moveStart(days, { column }, { startTime: columns[column].time, delta }, true);
  }
  const place = pick((index) => index > 0);
  const startTime = periods[place.periodIndex].time;
  return place.periodIndex > 0 ? moveStart(days, place, { startTime, delta }, true) : days;
}

/** Describes what a thermostat would refuse in a schedule, if anything. */
function findFault(days: ScheduleDays): string | undefined {
  /** The minutes of the week at which the building becomes occupied or unoccupied. */
  const changes: number[] = [];
  for (const [dayIndex, { periods }] of days.entries()) {
    const midnight = dayIndex * MINUTES_PER_DAY;
    if (periods[0].time !== 0) return `day ${dayIndex} has nothing at midnight`;
    for (const [index, { time }] of periods.entries()) {
      if (isOccupied(periods[index]) !== (index % 2 === 1)) return `${dayIndex}/${index} has the wrong name`;
      if (time > MINUTES_PER_DAY) return `${dayIndex}/${index} starts on the next day`;
      if (index === 0) continue;
      // Ignores an unoccupied period of 0 minutes at midnight, since the building stays occupied.
      if (changes.at(-1) === midnight + time && index === 1) changes.pop();
      else changes.push(midnight + time);
    }
  }
  // The first change of the next week. It is added to the list, so that the time before it is checked too. If the
  // building stays occupied at the end of the week, the list already ends with this minute.
  const next = changes[0] + days.length * MINUTES_PER_DAY;
  if (changes.at(-1) !== next) changes.push(next);
  const short = changes.find((time, index) => changes[index + 1] - time < MIN_PERIOD_DURATION);
  if (short !== undefined) return `too little time after minute ${short} of the week`;
}

test("a commercial schedule stays valid, whatever periods are added, moved and removed at random", () => {
  const random = startRandom(20);
  let changed = 0;
  for (let round = 0; round < 200; round += 1) {
    let days = startingWeek;
    for (let step = 0; step < 100; step += 1) {
      const result = editAtRandom(days, random);
      if (!Array.isArray(result) || result === days) continue;
      expect(findFault(result), JSON.stringify([days, result])).toBeUndefined();
      days = result;
      changed += 1;
    }
  }
  expect(changed).toBeGreaterThan(10_000);
});
