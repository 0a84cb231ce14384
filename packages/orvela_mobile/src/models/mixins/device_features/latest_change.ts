import { pick } from "es-toolkit";
import { stopAtEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { Device } from "orvela_mobile/models/device";

type Attributes = Record<string, unknown>;

interface Change {
  data: object;
  /** What the device shows from now on. */
  attributes: Attributes;
  send: (data: object) => Promise<unknown>;
  /** Whether the device takes the server's reply, which knows better what has come of the change. */
  takesReply: boolean;
}

/**
 * What a finger changes quickly: setpoints, a level, a volume. The device shows each choice at once, but the server gets
 * one request at a time, or an earlier choice could arrive last; of those made meanwhile only the latest goes. In the
 * end the device shows what the server has taken.
 */
export class LatestChange {
  private waiting: Change | undefined;
  private latestRequest: Promise<unknown> | undefined;
  private running: Promise<unknown> | undefined;
  private confirmed: Attributes = {};

  constructor(private readonly device: Device) {}

  /** Settles when nothing is left to be sent, as the latest request did. */
  make(change: Change): Promise<unknown> {
    this.confirmed = { ...this.read(change.attributes), ...this.confirmed };
    this.device.set(change.attributes);
    this.waiting = {
      ...change,
      data: { ...this.waiting?.data, ...change.data },
      attributes: { ...this.waiting?.attributes, ...change.attributes },
    };
    this.running ??= this.sendAll();
    return this.running;
  }

  private async sendAll(): Promise<unknown> {
    let isSignedOut = false;
    const forget = stopAtEndOfRun(() => {
      isSignedOut = true;
      this.waiting = undefined;
    });
    // Once hidden, the page may not live to see the end of the request before.
    Dispatch.on("APP_PAUSE", () => this.sendNext(), this);

    let outcome: PromiseSettledResult<unknown>;
    let request: Promise<unknown> | undefined;
    do {
      request = this.sendNext();
      [outcome] = await Promise.allSettled([request]);
    } while (this.waiting || request !== this.latestRequest);

    forget();
    Dispatch.off(null, null, this);
    this.running = undefined;
    // Also after a success: a refresh that began before the request may have put the old values back.
    this.device.set(this.confirmed);
    this.confirmed = {};
    if (outcome.status === "fulfilled") return outcome.value;
    // Only a mistake of the app has a reason; a failed request has told it.
    if (!outcome.reason && !isSignedOut) this.device.fetchWithDetails({ quiet: true }).catch(() => {});
    throw outcome.reason;
  }

  private sendNext(): Promise<unknown> | undefined {
    const change = this.waiting;
    if (!change) return this.latestRequest;
    this.waiting = undefined;
    const { data, attributes, takesReply } = change;
    // The reply to the request before may have brought its value.
    this.device.set(attributes);
    this.latestRequest = change.send(data).then((result) => {
      Object.assign(this.confirmed, takesReply ? this.read(attributes) : attributes);
      return result;
    });
    return this.latestRequest;
  }

  private read(names: Attributes): Attributes {
    return pick(this.device.attributes as unknown as Attributes, Object.keys(names));
  }
}
