import { expect, test } from "vitest";
import { getRatio, getValueAt, isStepValid } from "./sliderValues";

test.each([
  [0, 1, 0.1, true],
  [0, 1, 0.3, false],
  [0, 99, 5, false],
  [0, 99, 33, true],
  [7.2, 32.2, 0.1, true],
  [0, 100, 0, false],
  [50, 50, 1, true],
])("for a range from %d to %d with steps of %d, `isStepValid` returns %s", (min, max, step, isValid) => {
  expect(isStepValid({ min, max, step })).toBe(isValid);
});

test.each([
  ["values have no rounding errors", 0.3, { min: 0, max: 1, step: 0.1 }, 0.3],
  ["a position halfway between two values gives the higher one", 0.5, { min: 0, max: 99, step: 1 }, 50],
  ["the lowest value can be a fraction", 0, { min: 0.25, max: 10.25, step: 1 }, 0.25],
  ["the highest value can be a fraction", 1, { min: 0.25, max: 10.25, step: 1 }, 10.25],
  ["steps can be half degrees", 0.52, { min: 13, max: 32, step: 0.5 }, 23],
])("%s", (_case, ratio, range, value) => {
  expect(getValueAt(ratio, range)).toBe(value);
});

test("a value outside the range gets the position of the nearer end", () => {
  const range = { min: 0, max: 3, step: 1 };
  expect([-5, 1, 120].map((value) => getRatio(value, range))).toEqual([0, 0.33333, 1]);
});
