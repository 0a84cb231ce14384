/** Named texts, as a phone keeps them between starts. */
export interface TextStore {
  get(key: string): string | undefined;
  set(key: string, value: string): void;
  delete(key: string): void;
  clear(): void;
}

/** The page's persistent storage, or memory where the browser refuses it (private windows, blocked site data). */
function openStorage(): TextStore {
  try {
    // biome-ignore lint/style/noRestrictedGlobals: this is the wrapper that everybody else goes through.
    const storage = localStorage;
    const probe = "storage_probe";
    storage.setItem(probe, probe);
    storage.removeItem(probe);
    return {
      get: (key) => storage.getItem(key) ?? undefined,
      set: (key, value) => storage.setItem(key, value),
      delete: (key) => storage.removeItem(key),
      clear: () => storage.clear(),
    };
  } catch {
    return new Map<string, string>();
  }
}

export const browserStorage = openStorage();
