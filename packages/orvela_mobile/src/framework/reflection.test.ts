import { expect, test } from "vitest";
import { Reflection } from "./reflection";

const { flatten, getNestedAttribute } = Reflection;

test("a dotted path reads nested objects, and an undefined value differs from a missing key", () => {
  const values = { address: { city: undefined, zip: "12345" }, count: 0 };
  expect(getNestedAttribute(values, "address.zip")).toBe("12345");
  expect(getNestedAttribute(values, "count.of.rooms")).toBeUndefined();
  expect(getNestedAttribute(null, "address")).toBeUndefined();
  expect(getNestedAttribute(values, "address.city", true)).toBe(true);
  expect(getNestedAttribute(values, "address.street", true)).toBe(false);
});

test("`flatten` joins the keys of nested objects, but keeps lists, class instances and empty objects", () => {
  const date = new Date();
  expect(flatten({ a: { b: { c: 1 }, d: [2] }, e: {}, date })).toEqual({
    "a.b.c": 1,
    "a.d": [2],
    e: {},
    date,
  });
});
