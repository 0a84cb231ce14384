import { Environment } from "orvela_mobile/environment";
import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import type { ServerReply } from "./types";

export const SESSION_CACHE_KEY = "session_cache";
const WRITE_DELAY = 1000;
/** What thermostats send along: their passcodes stay in memory, and the time of day is over by the next start. */
const NEVER_STORED = new Set(["pin_access", "current_time"]);

interface ValueStore {
  getStoredValue(key: string): string | undefined;
  setStoredValue(key: string, value: string): void;
  clearStoredValue(key: string): void;
}

/** The server's last replies by their address, kept across starts so that a start can show them at once. */
export class SessionCache {
  private replies: Record<string, ServerReply> | undefined;
  /** Polls without news are written once: the phone's store is slow. */
  private stored: string | undefined;
  private readonly writing = createRestartableTimer(() => this.write());

  constructor(private readonly store: ValueStore) {}

  getReplies(): Record<string, ServerReply> {
    this.replies ??= this.read();
    return this.replies;
  }

  /** What is kept says so: whoever parses it at the next start knows that it is no fresh reply. */
  add(reply: ServerReply): void {
    const { result } = reply;
    const address = result?._links?.self?.href || result?.id;
    if (!address) {
      if (!Environment.isTestRunner()) {
        // Not the reply itself: it holds passcodes, and a phone may keep what its console says.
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
