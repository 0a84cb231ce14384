import { expect, test } from "vitest";
import { flag, type Kind, list, number, oneOf, readFields, record, text } from "./fields";

test.each<[string, Kind<unknown>, told: [unknown, unknown][], untold: unknown[]]>([
  [
    "a number",
    number,
    [
      [70, 70],
      ["0.5", 0.5],
    ],
    ["", "70°", "Infinity", true, [70]],
  ],
  [
    "a text",
    text,
    [
      ["", ""],
      ["0042", "0042"],
      [42, "42"],
    ],
    [true, ["a"]],
  ],
  [
    "a yes or no",
    flag,
    [
      [false, false],
      ["true", true],
      [0, false],
    ],
    ["", "maybe", 2],
  ],
  ["one of several names", oneOf("c", "f"), [["c", "c"]], ["k", 1]],
])("a field for %s reads valid values and ignores others", (_name, kind, told, untold) => {
  for (const [sent, read] of told) expect(kind.read(sent)).toBe(read);
  for (const sent of [...untold, null, {}]) expect(kind.read(sent)).toBeUndefined();
});

test("a record keeps undeclared fields, and a list ignores invalid items", () => {
  const fields = { name: text, zones: list(record({ id: number, name: text }, "id")) };
  const zones = [null, 7, { name: "Nowhere" }, { id: "2", name: null, area: 40 }];
  expect(readFields({ name: null, floor: "2", zones }, fields)).toEqual({
    name: undefined,
    floor: "2",
    zones: [{ id: 2, name: undefined, area: 40 }],
  });
  expect(readFields({ zones: "none" }, fields)).toEqual({ zones: undefined });
});
