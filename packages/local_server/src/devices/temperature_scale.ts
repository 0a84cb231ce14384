/** Converts all temperatures of a thermostat when the user switches it between °C and °F. */
import { updateClimateStatus } from "./climate";
import { type Device, findFeature } from "./device";
import { activeScheduleOf } from "./schedule";

const STEPS = {
  f: { setpoint_increment: 1, setpoint_delta: 3 },
  c: { setpoint_increment: 0.5, setpoint_delta: 1.5 },
};

const climateOf = (thermostat: Device) => findFeature(thermostat, "thermostat")?.fields ?? {};

/** The thermostat's scale. The server and the app recognise it by the setpoint increment. */
export const scaleOf = (thermostat: Device): keyof typeof STEPS =>
  climateOf(thermostat).setpoint_increment === STEPS.c.setpoint_increment ? "c" : "f";

export function changeScale(thermostat: Device, scale: keyof typeof STEPS): void {
  if (scale === scaleOf(thermostat)) return;
  const convert = scale === "c" ? toCelsius : toFahrenheit;
  const schedule = activeScheduleOf(thermostat);
  convertIn(schedule, convert);
  for (const { fields } of thermostat.features) {
    convertIn(fields, convert);
    if (fields.sensor_type === "Outdoor Temperature") fields.value = convert(Number(fields.value));
  }
  schedule.temperature_scale = scale;
  Object.assign(climateOf(thermostat), STEPS[scale]);
  updateClimateStatus(thermostat);
}

/** Returns a copy of `told` with its temperatures converted from the scale `from` to the scale of `thermostat`. */
export function translate<Told extends object>(told: Told, from: string, thermostat: Device): Told {
  const translated = structuredClone(told);
  const scale = scaleOf(thermostat);
  if (scale !== from) convertIn(translated, scale === "c" ? toCelsius : toFahrenheit);
  return translated;
}

const TEMPERATURE = /^(heat|cool)$|^(preset|setpoint)_(heat|cool)|temperature$|_limit$/;

function convertIn(record: object, convert: (degrees: number) => number): void {
  for (const [name, value] of Object.entries(record)) {
    // Skips the limits for humidity, which aren't temperatures.
    if (name.startsWith("humidity")) continue;
    if (typeof value === "number" && TEMPERATURE.test(name))
      Object.assign(record, { [name]: convert(value) });
    else if (value && typeof value === "object") convertIn(value, convert);
  }
}

/** Converts °F to °C, rounded to half a degree. This is exact enough to convert every whole °F back. */
const toCelsius = (degrees: number) => Math.round(((degrees - 32) / 1.8) * 2) / 2;
const toFahrenheit = (degrees: number) => Math.round(degrees * 1.8 + 32);
