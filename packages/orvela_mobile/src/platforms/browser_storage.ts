/** The page's persistent storage, or memory where the browser refuses it (private windows, blocked site data). */
function openStorage(): Pick<Storage, "getItem" | "setItem" | "removeItem" | "clear"> {
  try {
    // biome-ignore lint/style/noRestrictedGlobals: this is the wrapper that everybody else goes through.
    const storage = localStorage;
    const probe = "storage_probe";
    storage.setItem(probe, probe);
    storage.removeItem(probe);
    return storage;
  } catch {
    const values = new Map<string, string>();
    return {
      getItem: (key) => values.get(key) ?? null,
      setItem: (key, value) => void values.set(key, value),
      removeItem: (key) => void values.delete(key),
      clear: () => values.clear(),
    };
  }
}

export const browserStorage = openStorage();
