import { expect, test } from "vitest";
import { readWeek } from "./readWeek";

const makeWeek = (...periods: unknown[]) => [{ name: "Mon", periods }];

test.each([
  ["null is nothing told", { name: null, time: 360, value: null }, { time: 360 }],
  ["neither is a pair without setpoints", { time: 360, value: { heat: null, cool: "" } }, { time: 360 }],
  ["it may only cool", { time: 0, value: { heat: null, cool: 76 } }, { time: 0, value: { cool: 76 } }],
  [
    "numbers may be text, and text a number",
    { name: 1, time: "360", value: { heat: "20.5", cool: "24" } },
    { name: "1", time: 360, value: { heat: 20.5, cool: 24 } },
  ],
])("a period is read: %s", (_, sent, read) => {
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
])("%j is no week", (days) => {
  expect(readWeek(days)).toBeUndefined();
});
