/** Weekly schedules: the one that a thermostat follows and the saved ones. */

interface Period {
  name: string;
  time: number;
  value: { cool: number; heat: number };
}

interface Schedule {
  name?: string;
  temperature_scale: string;
  days: { name: string; periods: Period[] }[];
}

const unoccupied = { name: "Unoccupied", value: { cool: 82, heat: 62 } };
const occupied = { name: "Occupied", value: { cool: 78, heat: 70 } };
const openFrom = (from: number, until: number): Period[] => [
  { ...unoccupied, time: 0 },
  { ...occupied, time: from },
  { ...unoccupied, time: until },
];

const week = (workday: Period[], weekend: Period[]): Schedule["days"] =>
  ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"].map((name, day) => ({
    name,
    periods: structuredClone(day < 5 ? workday : weekend),
  }));

const active = new Map<number, Schedule>();

export function activeSchedule(deviceId: number): Schedule {
  const known = active.get(deviceId);
  if (known) return known;
  const schedule = { temperature_scale: "f", days: week(openFrom(450, 990), openFrom(450, 750)) };
  active.set(deviceId, schedule);
  return schedule;
}

const saved: Schedule[] = [
  { name: "Office Hours", temperature_scale: "f", days: week(openFrom(450, 990), openFrom(540, 750)) },
  {
    name: "Weekday Only",
    temperature_scale: "f",
    days: week(openFrom(450, 990), [{ ...unoccupied, time: 0 }]),
  },
];

export const savedSchedules = (address: string) =>
  saved.map((schedule, at) => ({
    ...schedule,
    _links: { self: { href: `${address}/mobile/schedules/${at}` } },
  }));

export const saveSchedule = (schedule: Schedule) => void saved.push(schedule);
export const deleteSchedule = (at: number) => void saved.splice(at, 1);
