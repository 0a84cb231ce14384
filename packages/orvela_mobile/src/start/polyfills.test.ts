import { afterEach, expect, test, vi } from "vitest";

const { hasOwn } = Object;
afterEach(() => Object.assign(Object, { hasOwn }));

test("a web view without `Object.hasOwn` gets one that works", async () => {
  Reflect.deleteProperty(Object, "hasOwn");
  vi.resetModules();
  await import("./polyfills");
  const found = ["name", "toString"].map((name) => Object.hasOwn({ name: "Lamp" }, name));
  expect(found).toEqual([true, false]);
});
