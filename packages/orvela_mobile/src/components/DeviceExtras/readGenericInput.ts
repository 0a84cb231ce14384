import type { GenericInputSensor } from "orvela_mobile/models/mixins/device_features/vantor";

/**
 * The range that sensors wired to a thermostat can report, in °C and °F. An electric contact reports the highest
 * value when off and the lowest when on.
 */
const RANGES = { c: { bottom: -44, top: 54.5 }, f: { bottom: -47, top: 130 } };

interface Reading {
  /** Shown before the limit of the sensor's range if the value is at or beyond this limit. */
  symbol?: "<" | ">";
  text: string;
}

/** Formats the reading of a sensor that is wired to a thermostat, in the thermostat's temperature scale. */
export function readGenericInput(input: GenericInputSensor, scale: string | undefined): Reading {
  return input.binary_sensor_enabled ? readContact(input, scale) : readTemperature(input, scale);
}

function readContact(input: GenericInputSensor, scale: string | undefined): Reading {
  if (scale !== "c" && scale !== "f") return { text: "" };
  const { bottom, top } = RANGES[scale];
  if (input.raw_temperature === top) return { text: input.binary_off_string ?? "" };
  if (input.raw_temperature === bottom) return { text: input.binary_on_string ?? "" };
  return { text: "" };
}

function readTemperature(input: GenericInputSensor, scale: string | undefined): Reading {
  const { calibrated_temperature: temperature, calibration_offset: offset = 0 } = input;
  if (typeof temperature !== "number") return { text: "--" };
  const { bottom, top } = scale === "c" ? RANGES.c : RANGES.f;
  const lowest = Math.max(bottom, bottom + offset);
  const highest = Math.min(top, top + offset);
  if (temperature >= highest) return { symbol: ">", text: `${highest}°` };
  if (temperature <= lowest) return { symbol: "<", text: `${lowest}°` };
  return { text: `${temperature}°` };
}
