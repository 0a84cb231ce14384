import { Environment } from "orvela_mobile/environment";
import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import type { ServerReply } from "./types";

export const SESSION_CACHE_KEY = "session_cache";
const WRITE_DELAY = 1000;
/** Fields of thermostats that are never written to the phone: passcodes are secret, the time of day is soon wrong. */
const NEVER_STORED = new Set(["pin_access", "current_time"]);

interface ValueStore {
  getStoredValue(key: string): string | undefined;
  setStoredValue(key: string, value: string): void;
  clearStoredValue(key: string): void;
}

/** Keeps the server's latest replies by URL, so that the app can show them at once when it starts again. */
export class SessionCache {
  private replies: Record<string, ServerReply> | undefined;
  /**
   * The cache as it is stored on the phone, as JSON. An equal text isn't written again, since the phone's storage is
   * slow.
   */
  private stored: string | undefined;
  private readonly writing = createRestartableTimer(() => this.write());

  constructor(private readonly store: ValueStore) {}

  getReplies(): Record<string, ServerReply> {
    this.replies ??= this.read();
    return this.replies;
  }

  /** Adds a copy of a reply, marked as cached so that models don't take it for a fresh reply at the next start. */
  add(reply: ServerReply): void {
    const { result } = reply;
    const address = result?._links?.self?.href || result?.id;
    if (!address) {
      if (!Environment.isTestRunner()) {
        // Doesn't log the reply, since it contains passcodes and phones may store the console's output.
        console.warn("Attempted to add an item to the session cache that had no URL");
      }
      return;
    }
    this.getReplies()[String(address)] = { ...reply, result: { ...result, cached: true } };
    this.writing.start(WRITE_DELAY);
  }

  clear(): void {
    this.writing.cancel();
    this.replies = {};
    this.stored = undefined;
    this.store.clearStoredValue(SESSION_CACHE_KEY);
  }

  private read(): Record<string, ServerReply> {
    try {
      return JSON.parse(this.store.getStoredValue(SESSION_CACHE_KEY) ?? "{}") || {};
    } catch {
      return {};
    }
  }

  private write() {
    const text = JSON.stringify(this.replies, (key, value) => (NEVER_STORED.has(key) ? undefined : value));
    if (text === this.stored) return;
    this.store.setStoredValue(SESSION_CACHE_KEY, text);
    this.stored = text;
  }
}
