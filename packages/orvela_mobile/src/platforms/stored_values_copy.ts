import { ErrorReporter } from "orvela_mobile/error_reporter";
import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { sleep } from "ov-components/utils/sleep";
import { type TextStore, WaitingWrites, type Write } from "./text_store";

type Values = Record<string, string>;

const FIRST_PAUSE = 250;
const LONGEST_PAUSE = 30_000;
const lengthen = (pause: number) => Math.min(2 * pause, LONGEST_PAUSE);

/**
 * A copy of the native host's stored values in memory, since the app reads its settings synchronously but the host
 * answers later. Writes are queued until the host has sent its values, and repeated until the host accepts them.
 */
export class StoredValuesCopy implements TextStore {
  isFilled = false;
  private values = new Map<string, string>();
  private readonly waiting = new WaitingWrites();
  private isSending = false;
  private pause = FIRST_PAUSE;
  private readonly sendingAgain = createRestartableTimer(() => this.send());

  /** `sendToHost` rejects if the native host refuses the write. */
  constructor(private readonly sendToHost: (write: Write) => Promise<unknown>) {}

  /**
   * Calls `ask` until it resolves with the stored values, since the user would seem to be signed out without them.
   * The promise of each call must settle.
   */
  async fill(ask: () => Promise<Values | undefined>): Promise<void> {
    for (let pause = FIRST_PAUSE; ; pause = lengthen(pause)) {
      const values = await ask().catch((error) => ErrorReporter.captureException(error));
      if (values) return this.take(values);
      await sleep(pause);
    }
  }

  get(key: string): string | undefined {
    return this.values.get(key);
  }

  write(write: Write): void {
    this.apply(write);
    this.waiting.add(write);
    this.send();
  }

  private take(values: Values) {
    this.values = new Map(Object.entries(values));
    for (const write of this.waiting) this.apply(write);
    this.isFilled = true;
    this.send();
  }

  private apply(write: Write) {
    if (write.command === "setStoredValue") this.values.set(write.key, write.value);
    else if (write.command === "clearStoredValue") this.values.delete(write.key);
    else this.values.clear();
  }

  /**
   * Sends the queued writes one after another, so that the newest value is stored in the end. Refused writes are
   * repeated.
   */
  private async send() {
    if (!this.isFilled || this.isSending) return;
    this.isSending = true;
    for (const write of this.waiting) {
      try {
        await this.sendToHost(write);
        this.waiting.remove(write);
        this.pause = FIRST_PAUSE;
      } catch {
        // Doesn't write the other values if the store couldn't be cleared. Clearing it later would delete them.
        if (write.command === "clearStoredValues") break;
      }
    }
    this.isSending = false;
    if (this.waiting.size === 0) return;
    this.sendingAgain.start(this.pause);
    this.pause = lengthen(this.pause);
  }
}
