/** Weekly schedules of thermostats, and saved schedules. */
import { Refusal } from "../reply";
import type { Device } from "./device";

interface Period {
  name: string;
  time: number;
  value: { cool: number; heat: number };
}

export interface Schedule {
  temperature_scale: string;
  days: { name: string; periods: Period[] }[];
}

export interface SavedSchedule extends Schedule {
  id: number;
  name: string;
}

const unoccupied = { name: "Unoccupied", value: { cool: 82, heat: 62 } };
const occupied = { name: "Occupied", value: { cool: 78, heat: 70 } };
const openFrom = (from: number, until: number): Period[] => [
  { ...unoccupied, time: 0 },
  { ...occupied, time: from },
  { ...unoccupied, time: until },
];

const week = (workday: Period[], weekend: Period[]): Schedule => ({
  temperature_scale: "f",
  days: ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"].map((name, day) => ({
    name,
    periods: structuredClone(day < 5 ? workday : weekend),
  })),
});

const wake = { name: "Wake", value: { cool: 76, heat: 68 } };
const away = { name: "Away", value: { cool: 82, heat: 62 } };
const home = { name: "Home", value: { cool: 75, heat: 70 } };
const sleep = { name: "Sleep", value: { cool: 78, heat: 65 } };

/** The initial schedule of a residential thermostat, with periods such as "Wake" and "Away". */
export const homeWeek = () =>
  week(
    [
      { ...wake, time: 360 },
      { ...away, time: 510 },
      { ...home, time: 1020 },
      { ...sleep, time: 1320 },
    ],
    [
      { ...home, time: 480 },
      { ...sleep, time: 1320 },
    ],
  );

export const startingSchedules = (): SavedSchedule[] => [
  { id: 1, name: "Office Hours", ...week(openFrom(450, 990), openFrom(540, 750)) },
  { id: 2, name: "Weekday Only", ...week(openFrom(450, 990), [{ ...unoccupied, time: 0 }]) },
];

export const describeSchedule = ({ id, ...schedule }: SavedSchedule) => ({
  ...schedule,
  _links: { self: { href: `/mobile/schedules/${id}` } },
});

/** The thermostat's current schedule. */
export function activeScheduleOf(thermostat: Device): Schedule {
  thermostat.schedule ??= week(openFrom(450, 990), openFrom(450, 750));
  return thermostat.schedule;
}

/** Reads a schedule that the app has sent. Refuses a schedule whose periods aren't in chronological order. */
export function readWeek({ days, temperature_scale }: Schedule): Schedule {
  const isInOrder = ({ periods }: Schedule["days"][number]) =>
    periods.every(({ time }, i) => time >= (periods[i - 1]?.time ?? 0) && time <= 24 * 60);
  if (!days.every(isInOrder)) throw new Refusal(422, "The thermostat can't follow this schedule.");
  return { days, temperature_scale };
}
