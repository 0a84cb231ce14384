/** A persistent store of strings by key. */
export interface TextStore {
  get(key: string): string | undefined;
  write(write: Write): void;
}

/** A change of a store. `command` is the name that native hosts use for the change. */
export type Write =
  | { command: "setStoredValue"; key: string; value: string }
  | { command: "clearStoredValue"; key: string }
  | { command: "clearStoredValues"; key?: undefined };

/** The writes that a store hasn't accepted yet, in order. Only the newest write for each key is kept. */
export class WaitingWrites {
  private readonly writes = new Map<string | undefined, Write>();

  get size(): number {
    return this.writes.size;
  }

  add(write: Write): void {
    if (write.command === "clearStoredValues") this.writes.clear();
    this.writes.delete(write.key);
    this.writes.set(write.key, write);
  }

  /** Removes a write that was accepted. Does nothing if a newer write has replaced it in the meantime. */
  remove(write: Write): void {
    if (this.writes.get(write.key) === write) this.writes.delete(write.key);
  }

  /**
   * The waiting write that determines the value of `key`: a write for this key, or else one that clears the whole
   * store.
   */
  find(key: string): Write | undefined {
    return this.writes.get(key) ?? this.writes.get(undefined);
  }

  /** Iterates over the writes, including those that are added during the iteration. */
  [Symbol.iterator](): Iterator<Write> {
    return this.writes.values();
  }
}
