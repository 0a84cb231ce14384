/** Weekly schedules: the one that a thermostat follows and the saved ones. */
import type { Device } from "./feature";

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

const startingSchedules = (): Schedule[] => [
  { name: "Office Hours", temperature_scale: "f", days: week(openFrom(450, 990), openFrom(540, 750)) },
  {
    name: "Weekday Only",
    temperature_scale: "f",
    days: week(openFrom(450, 990), [{ ...unoccupied, time: 0 }]),
  },
];

export class Schedules {
  private readonly active = new Map<Device, Schedule>();
  private readonly saved = new Map<number, Schedule>();
  private lastId = 0;

  constructor(private readonly address: () => string) {
    for (const schedule of startingSchedules()) this.save(schedule);
  }

  /** The one that the thermostat follows. */
  activeOf(thermostat: Device): Schedule {
    const known = this.active.get(thermostat);
    if (known) return known;
    const schedule = { temperature_scale: "f", days: week(openFrom(450, 990), openFrom(450, 750)) };
    this.active.set(thermostat, schedule);
    return schedule;
  }

  listSaved() {
    return [...this.saved].map(([id, schedule]) => ({
      ...schedule,
      _links: { self: { href: `${this.address()}/mobile/schedules/${id}` } },
    }));
  }

  save(schedule: Schedule): void {
    this.lastId += 1;
    this.saved.set(this.lastId, schedule);
  }

  delete(id: number): void {
    this.saved.delete(id);
  }
}
