import { expect, test } from "vitest";
import { keepRefused } from "./keep_refused";
import type { Write } from "./text_store";

test("values that can't be stored are kept in memory, and stored as soon as possible", () => {
  const kept = new Map([["api_key", "old"]]);
  let isFull = false;
  const store = keepRefused({
    get: (key) => kept.get(key),
    write(write) {
      if (isFull) throw new Error("full");
      if (write.command === "setStoredValue") kept.set(write.key, write.value);
      else if (write.command === "clearStoredValue") kept.delete(write.key);
      else kept.clear();
    },
  });
  const write = (write: Write) => store.write(write);
  const read = () => ["api_key", "locale", "host"].map(store.get);

  write({ command: "setStoredValue", key: "locale", value: "fr_ca" });
  isFull = true;
  write({ command: "clearStoredValue", key: "locale" });
  expect(read()).toEqual(["old", undefined, undefined]);
  write({ command: "clearStoredValues" });
  write({ command: "setStoredValue", key: "host", value: "a" });
  expect(read()).toEqual([undefined, undefined, "a"]);
  expect([...kept.keys()]).toEqual(["api_key", "locale"]);

  isFull = false;
  write({ command: "setStoredValue", key: "locale", value: "es_mx" });
  expect(read()).toEqual([undefined, "es_mx", "a"]);
  expect(Object.fromEntries(kept)).toEqual({ host: "a", locale: "es_mx" });
});
