import { type TextStore, WaitingWrites } from "./text_store";

/** Wraps a store that may refuse writes: refused values are kept in memory and written again before the next write. */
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
          // Doesn't write the other values if the store couldn't be cleared. Clearing it later would delete them.
          if (write.command === "clearStoredValues") return;
        }
      }
    },
  };
}
