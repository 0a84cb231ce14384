interface Override {
  /** When the user overrode the schedule, as a time of day such as "13:05:30". `now` has the same format. */
  start: string | undefined;
  now: string | undefined;
  hours: number | undefined;
}

const HOUR = 60 * 60;
const DAY = 24 * HOUR;

/**
 * Formats in hours and minutes how long the user's override of the schedule still lasts. The time may be negative
 * until the server has ended the override.
 */
export function formatRemainingTime({ start = "", now = "", hours = Number.NaN }: Override): string {
  const startTime = readTime(start);
  // Calculates when the override of the schedule ends. Ignores the seconds of the start time.
  const end = startTime - (startTime % 60) + hours * HOUR;
  const isTomorrow = end >= DAY && readTime(now) < startTime;
  const remaining = end - readTime(now) - (isTomorrow ? DAY : 0);
  if (Number.isNaN(remaining)) return "--";
  return `${pad(remaining / HOUR)}: ${pad((remaining % HOUR) / 60)}`;
}

function readTime(text: string): number {
  const [hours, minutes, seconds] = text.split(":").map(Number);
  return hours * HOUR + minutes * 60 + seconds;
}

const pad = (count: number) => String(Math.trunc(count)).padStart(2, "0");
