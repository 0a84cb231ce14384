import { ErrorReporter } from "orvela_mobile/error_reporter";
import { sleep } from "ov-components/utils/sleep";
import type { TextStore } from "./browser_storage";

type Write =
  | { command: "setStoredValue"; key: string; value: string }
  | { command: "clearStoredValue"; key: string }
  | { command: "clearStoredValues"; key?: undefined };

type Values = Record<string, string>;

const FIRST_PAUSE = 250;
const LONGEST_PAUSE = 30_000;

/**
 * The host's stored values in memory, for hosts that answer later while the app reads its settings at once.
 * What the app writes before the host has handed them over waits for them, and then holds over them.
 */
export class StoredValuesCopy implements TextStore {
  private values = new Map<string, string>();
  /** The latest word on each key; absent once the host's values are there. */
  private waiting: Write[] | undefined = [];

  constructor(private readonly sendToHost: (write: Write) => void) {}

  get isFilled(): boolean {
    return this.waiting === undefined;
  }

  /** Asks until there is an answer: without its values a phone seems signed out. No question may stay open. */
  async fill(ask: () => Promise<Values | undefined>): Promise<void> {
    for (let pause = FIRST_PAUSE; ; pause = Math.min(2 * pause, LONGEST_PAUSE)) {
      const values = await ask().catch((error) => ErrorReporter.captureException(error));
      if (values) return this.take(values);
      await sleep(pause);
    }
  }

  get(key: string): string | undefined {
    return this.values.get(key);
  }

  set(key: string, value: string): void {
    this.write({ command: "setStoredValue", key, value });
  }

  delete(key: string): void {
    this.write({ command: "clearStoredValue", key });
  }

  clear(): void {
    this.write({ command: "clearStoredValues" });
  }

  private take(values: Values) {
    const writes = this.waiting ?? [];
    this.waiting = undefined;
    this.values = new Map(Object.entries(values));
    for (const write of writes) this.write(write);
  }

  private write(write: Write) {
    if (write.command === "setStoredValue") this.values.set(write.key, write.value);
    else if (write.command === "clearStoredValue") this.values.delete(write.key);
    else this.values.clear();

    if (!this.waiting) this.sendToHost(write);
    else if (write.command === "clearStoredValues") this.waiting = [write];
    else this.waiting = [...this.waiting.filter(({ key }) => key !== write.key), write];
  }
}
