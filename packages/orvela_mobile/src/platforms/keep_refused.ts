import { type TextStore, WaitingWrites } from "./text_store";

/** What the store refuses holds in memory, and is tried again before anything else is written. */
export function keepRefused(store: TextStore): TextStore {
  const refused = new WaitingWrites();
  return {
    get(key) {
      const write = refused.find(key);
      if (!write) return store.get(key);
      return write.command === "setStoredValue" ? write.value : undefined;
    },
    write(latest) {
      refused.add(latest);
      for (const write of refused) {
        try {
          store.write(write);
          refused.remove(write);
        } catch {
          // What comes after it would be emptied out as well.
          if (write.command === "clearStoredValues") return;
        }
      }
    },
  };
}
