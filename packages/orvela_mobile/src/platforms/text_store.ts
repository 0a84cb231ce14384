/** A persistent store of strings by key. */
export interface TextStore {
  get(key: string): string | undefined;
  write(write: Write): void;
}

/** A change of the store, with the names that native hosts use for it. */
export type Write =
  | { command: "setStoredValue"; key: string; value: string }
  | { command: "clearStoredValue"; key: string }
  | { command: "clearStoredValues"; key?: undefined };

/** The writes that a store hasn't accepted yet, in order, with only the last one for each key. */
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

  /** The write that determines the value of `key`: its own, or one that clears the store. */
  find(key: string): Write | undefined {
    return this.writes.get(key) ?? this.writes.get(undefined);
  }

  /** Also covers writes that are added during the iteration. */
  [Symbol.iterator](): Iterator<Write> {
    return this.writes.values();
  }
}
