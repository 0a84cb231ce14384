import { keepRefused } from "./keep_refused";

const storage = openStorage();

/**
 * The page's localStorage. Values are kept in memory if localStorage is full or blocked, as in some private windows.
 */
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
    // biome-ignore lint/style/noRestrictedGlobals: all other modules use this module instead of `localStorage`
    return localStorage;
  } catch {
    return undefined;
  }
}
