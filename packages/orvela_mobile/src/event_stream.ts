import { http } from "orvela_mobile/http/client";
import { limitWait } from "ov-components/utils/limitWait";
import { sleep } from "ov-components/utils/sleep";
import { ErrorReporter } from "./error_reporter";
import { Dispatch } from "./flux_like/dispatch";
import type { LinkRecord } from "./framework/link";
import { meetsDoubt, Reading } from "./framework/reading";
import { readReply } from "./framework/replies";
import { ResourceMap } from "./framework/resource";
import { parseJSON } from "./http/json";
import type { RequestHandle } from "./http/request";
import { BaseModel } from "./models/base_model";
import { LocalSettings } from "./models/local_settings";
import { PromiseRetrier } from "./PromiseRetrier";

const NUM_RETRIES = 15;
const RETRY_DELAY = 2000;
/**
 * If an event stream ends within this time, in milliseconds, the server has a problem. The app then waits before it
 * reconnects.
 */
const SHORTEST_STREAM = 10_000;
/**
 * The longest time that a message from the server takes to arrive, in milliseconds. After the user has changed a
 * device, messages about this device may be outdated for this long.
 */
const LONGEST_DELIVERY = 5000;
/** How long to wait until the event stream is connected, in milliseconds. The browser itself would wait for minutes. */
const HANDSHAKE_PATIENCE = 10_000;

/** The address of the stream, and the address at which a new stream is requested after the connection was lost. */
export type StreamLink = LinkRecord<{ reconnect_href?: string }>;

interface StreamMessage {
  event_type: string;
  serializable: { _links: { self: { href: string } } };
}

/**
 * Receives changes of resources from the server and applies them. The developer setting "event streaming" turns this
 * on. Callers needn't handle failures, since the next connection check connects again.
 */
class EventStreamConnection {
  private socket?: WebSocket;
  private opening?: WebSocket;
  private attempts?: PromiseRetrier<void>;
  private connecting?: Promise<void>;
  private reserving?: Promise<void>;
  private reconnectHref?: string;
  private isPaused = false;
  private wasShort = false;

  get streamingDisabled(): boolean {
    return !LocalSettings.getEventStreamingEnabled();
  }

  get connected(): boolean {
    return this.socket !== undefined;
  }

  start(link?: StreamLink): Promise<void> {
    showDebugMessage("EventStream.start called");
    if (!link?.href || this.streamingDisabled) return Promise.resolve();
    this.isPaused = false;
    this.reconnectHref = link.data?.reconnect_href;
    return this.connect(link.href);
  }

  /** Prevents reconnecting. An open stream stays open. */
  pause() {
    showDebugMessage("EventStream.pause called");
    this.isPaused = true;
  }

  resume() {
    showDebugMessage("EventStream.resume called");
    this.isPaused = false;
    this.checkForReconnect();
  }

  /** Closes the connection at the end of the session, and resolves when it is closed. */
  async end(): Promise<void> {
    showDebugMessage("EventStream.end called");
    this.reconnectHref = undefined;
    this.attempts?.cancel();
    this.opening?.close();
    await this.closeSocket();
  }

  checkForReconnect(): Promise<void> {
    if (this.connected || this.streamingDisabled || this.isPaused) return Promise.resolve();
    if (this.connecting) return this.connecting;
    // Doesn't reconnect twice at the same time, since the two connections would close each other. This function is
    // called when a stream ends, and also by the connection check.
    this.reserving ??= unawaited(
      this.reconnect().finally(() => {
        this.reserving = undefined;
      }),
    );
    return this.reserving;
  }

  private connect(href: string): Promise<void> {
    if (this.connecting) return this.connecting;
    this.attempts = new PromiseRetrier(() => this.openSocket(href), NUM_RETRIES, RETRY_DELAY);
    const connecting = this.attempts.run().finally(() => {
      this.connecting = undefined;
    });
    this.connecting = unawaited(connecting);
    return this.connecting;
  }

  private openSocket(href: string): Promise<void> {
    if (this.socket) {
      showDebugMessage("closing open socket before opening new");
      this.closeSocket();
    }
    return new Promise((resolve, reject) => {
      const socket = new WebSocket(href);
      // Closes the socket if it doesn't open in time. This raises the socket's error event.
      const endWait = limitWait(HANDSHAKE_PATIENCE, () => socket.close());
      let openedAt = 0;
      this.opening = socket;
      showDebugMessage("WebSocket created");
      socket.onerror = (cause) => {
        endWait();
        showDebugMessage("WebSocket Connection Failed");
        reject(new Error("WebSocket Connection Failed", { cause }));
      };
      socket.onopen = () => {
        endWait();
        openedAt = performance.now();
        showDebugMessage("WebSocket opened");
        socket.onerror = null;
        this.opening = undefined;
        this.socket = socket;
        resolve();
      };
      socket.onmessage = ({ data }) => {
        showDebugMessage("Message received");
        applyMessage(data);
      };
      socket.onclose = ({ code, reason }) => {
        showDebugMessage(`WebSocket closed: ${code} ${reason}`);
        if (this.socket !== socket) return;
        this.socket = undefined;
        this.wasShort = performance.now() - openedAt < SHORTEST_STREAM;
        this.checkForReconnect();
      };
    });
  }

  /** Forgets the socket before closing it, so that its end doesn't count as a lost connection. */
  private closeSocket(): Promise<unknown> {
    const { socket } = this;
    this.socket = undefined;
    if (!socket) return Promise.resolve();
    return new Promise((resolve) => {
      socket.addEventListener("close", resolve);
      socket.close();
    });
  }

  /** Whether reconnecting is no longer needed, because the stream was paused or connected in the meantime. */
  private isTakenCareOf(): boolean {
    return this.isPaused || this.connected || this.connecting !== undefined;
  }

  private async reconnect(): Promise<void> {
    if (this.wasShort) await sleep(RETRY_DELAY);
    const { reconnectHref } = this;
    if (this.isTakenCareOf()) return;
    if (!reconnectHref) throw new Error("Attempted to start reconnect but had no reconnect URL");
    showDebugMessage("Calling Orvela to reserve EventStream");
    const reservation = http.send<{ result: StreamLink }>({
      url: reconnectHref,
      method: "POST",
      // Prevents a connection check after a failure, since the check would request a new stream again.
      quiet: true,
    });
    const { result } = await reservation.catch((request: RequestHandle) => {
      throw new Error(`${request.status} - ${request.statusText}`);
    });
    if (this.isTakenCareOf() || this.reconnectHref !== reconnectHref) return;
    showDebugMessage("Attempting WebSocket reconnect");
    this.start(result);
  }
}

export const EventStream = new EventStreamConnection();

function applyMessage(text: string) {
  try {
    const { event_type, serializable: record } = parseJSON(text) as StreamMessage;
    if (event_type !== "update") return;
    const resource = ResourceMap.findByHref(record._links.self.href);
    if (!resource) return;
    const mayBeOld = resource instanceof BaseModel && resource.outbox.idleTime < LONGEST_DELIVERY;
    const reading = new Reading("pushed", mayBeOld ? LONGEST_DELIVERY : 0);
    const isInDoubt = meetsDoubt(() => reading.take(() => resource.set(readReply(resource, record))));
    if (isInDoubt) resource.fetch({ quiet: true });
  } catch (error) {
    // Reports only the name of a parser's error, since its text quotes the received message, which may contain door
    // codes.
    const { name, message } = error as Error;
    const reason = error instanceof SyntaxError ? name : message;
    ErrorReporter.captureException(new Error(`Failed to parse message from Event Stream: ${reason}`));
  }
}

function showDebugMessage(message: string) {
  if (LocalSettings.getDebugStreaming()) Dispatch("SHOW_TOAST", `ES: ${message}`);
}

/** Prevents an unhandled rejection, for work that is tried again anyway. */
function unawaited<T>(promise: Promise<T>): Promise<T> {
  promise.catch(() => {});
  return promise;
}
