import type { TextStore } from "./browser_storage";

type Write =
  | { command: "setStoredValue"; key: string; value: string }
  | { command: "clearStoredValue"; key: string }
  | { command: "clearStoredValues" };

/**
 * The host's stored values in memory, for hosts that answer later while the app reads its settings at once.
 * A copy that was never filled keeps its changes to itself: it would overwrite values that nobody has seen.
 */
export class StoredValuesCopy implements TextStore {
  private values: Map<string, string> = new Map();
  private isFilled = false;

  constructor(private readonly sendToHost: (write: Write) => void) {}

  fill(values: Record<string, string>): void {
    this.values = new Map(Object.entries(values));
    this.isFilled = true;
  }

  get(key: string): string | undefined {
    return this.values.get(key);
  }

  set(key: string, value: string): void {
    this.values.set(key, value);
    this.send({ command: "setStoredValue", key, value });
  }

  delete(key: string): void {
    this.values.delete(key);
    this.send({ command: "clearStoredValue", key });
  }

  clear(): void {
    this.values.clear();
    this.send({ command: "clearStoredValues" });
  }

  private send(write: Write) {
    if (this.isFilled) this.sendToHost(write);
  }
}
