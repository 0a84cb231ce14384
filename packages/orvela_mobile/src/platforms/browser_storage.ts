import { keepRefused } from "./keep_refused";

const storage = openStorage();

/** The page's localStorage. Where it is full or blocked (private windows, blocked site data), values are kept in memory. */
export const browserStorage = keepRefused({
  get: (key) => storage?.getItem(key) ?? undefined,
  write(write) {
    if (!storage) throw new Error("There is no storage");
    if (write.command === "setStoredValue") storage.setItem(write.key, write.value);
    else if (write.command === "clearStoredValue") storage.removeItem(write.key);
    else storage.clear();
  },
});

function openStorage(): Storage | undefined {
  try {
    // biome-ignore lint/style/noRestrictedGlobals: this is the wrapper that everybody else goes through.
    return localStorage;
  } catch {
    return undefined;
  }
}
