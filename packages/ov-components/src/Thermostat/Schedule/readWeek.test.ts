import { expect, test } from "vitest";
import { readWeek } from "./readWeek";

const makeWeek = (...periods: unknown[]) => [{ name: "Mon", periods }];

test.each([
  ["null counts as missing", { name: null, time: 360, value: null }, { time: 360 }],
  ["empty setpoints count as missing", { time: 360, value: { heat: null, cool: "" } }, { time: 360 }],
  ["a setpoint may be null", { time: 0, value: { heat: null, cool: 76 } }, { time: 0, value: { cool: 76 } }],
  [
    "numbers may be strings, and the name a number",
    { name: 1, time: "360", value: { heat: "20.5", cool: "24" } },
    { name: "1", time: 360, value: { heat: 20.5, cool: 24 } },
  ],
])("in a period from the server, %s", (_, sent, read) => {
  expect(readWeek(makeWeek(sent))).toEqual(makeWeek(read));
});

test.each([
  null,
  "Mon",
  [],
  [null],
  [{ periods: [{ time: 0 }] }],
  makeWeek(),
  makeWeek({ time: 0 }, null),
  makeWeek({ time: "noon" }),
])("%j isn't a valid schedule", (days) => {
  expect(readWeek(days)).toBeUndefined();
});
