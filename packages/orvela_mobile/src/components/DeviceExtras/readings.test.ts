import { expect, test } from "vitest";
import { readGenericInput } from "./readGenericInput";
import { formatRemainingTime } from "./remainingTime";

test.each([
  ["13:05:30", 2, "14:20:10", "00: 44"],
  ["09:00:00", 3, "09:00:00", "03: 00"],
  ["09:30:00", 1, "08:00:00", "02: 30"],
  ["13:05:30", 2, "15:15:00", "00: -10"],
  ["23:10:00", 2, "23:40:00", "01: 30"],
  ["23:10:00", 2, "00:40:00", "00: 30"],
  ["0", 2, undefined, "--"],
])("an override from %s for %i hours has a remaining time at %s of %s", (start, hours, now, expected) => {
  expect(formatRemainingTime({ start, hours, now })).toBe(expected);
});

const contact = (raw_temperature?: number) => ({
  sensor_id: 1,
  binary_sensor_enabled: true,
  raw_temperature,
  binary_on_string: "Open",
  binary_off_string: "Closed",
});
const thermometer = (calibrated_temperature?: number, calibration_offset = 0) => ({
  sensor_id: 1,
  calibrated_temperature,
  calibration_offset,
});

test.each([
  ["c", contact(54.5), "Closed"],
  ["c", contact(-44), "Open"],
  ["c", contact(54.4), ""],
  ["f", contact(54.5), ""],
  ["f", contact(130), "Closed"],
  [undefined, contact(130), ""],
  [undefined, contact(), ""],
  ["f", thermometer(72.5), "72.5°"],
  ["f", thermometer(130, 3), ">130°"],
  ["f", thermometer(126, -5), ">125°"],
  ["f", thermometer(-44, 3), "<-44°"],
  ["f", thermometer(), "--"],
])("with the temperature scale %s, the wired input %o is shown as %j", (scale, input, expected) => {
  const { symbol = "", text } = readGenericInput(input, scale);
  expect(symbol + text).toBe(expected);
});
