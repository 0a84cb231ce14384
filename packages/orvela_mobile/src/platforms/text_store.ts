/** Named texts, as a phone keeps them between starts. */
export interface TextStore {
  get(key: string): string | undefined;
  write(write: Write): void;
}

/** In the words of the hosts. */
export type Write =
  | { command: "setStoredValue"; key: string; value: string }
  | { command: "clearStoredValue"; key: string }
  | { command: "clearStoredValues"; key?: undefined };

/** What a store has yet to take: the latest word on each key, in their order. */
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

  /** Unless something newer has taken its place. */
  remove(write: Write): void {
    if (this.writes.get(write.key) === write) this.writes.delete(write.key);
  }

  /** What decides on the value of a key. */
  find(key: string): Write | undefined {
    return this.writes.get(key) ?? this.writes.get(undefined);
  }

  /** Also those that are added on the way. */
  [Symbol.iterator](): Iterator<Write> {
    return this.writes.values();
  }
}
