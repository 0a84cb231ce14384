/**
 * A local substitute for the platform's service, with one account and simulated faults for tests. It needs neither
 * Node nor a network, so it also runs in the page of a test.
 */
import { type Account, findDeviceById } from "./account";
import { createAccount } from "./area";
import { createLargeBuilding } from "./areas/buildings";
import { describeDevice } from "./areas/devices";
import { addPhone } from "./areas/phones";
import { BackgroundWork } from "./background_work";
import { setRoomTemperature } from "./devices/climate";
import type { Device } from "./devices/device";
import { type Misbehaviour, Misbehaviours } from "./misbehaviour";
import { JSON_TYPE, MediaFile, type Outcome, Raw, Refusal } from "./reply";
import { answer, type Call } from "./router";

// Loads the files in the folder `areas`, which add their data and routes to the server.
import.meta.glob(["./areas/*.ts", "./areas/*/index.ts", "!**/*.test.ts"], { eager: true });

export interface ReceivedRequest extends Pick<Call, "method" | "path" | "headers" | "body"> {
  at: number;
}

/** The event stream to one phone. */
interface Stream {
  send(text: string): void;
  terminate(): void;
}

/**
 * Paths that need no credentials: those used before the sign-in, and videos, since video players send no credentials.
 */
const OPEN_PATHS = /^\/(rack_pinger|feeds\/|mobile\/(accounts\/|activate))/;
/** Paths that aren't recorded in the list `requests`, since the app requests them very often. */
const UNNOTED_PATHS = /^\/(rack_pinger|feeds\/(jpeg|hls)\/)/;

export class Service {
  account = createAccount();
  work = new BackgroundWork();
  /** All requests so far, except those for `UNNOTED_PATHS`. Tests may empty the list. */
  readonly requests: ReceivedRequest[] = [];
  readonly streams = new Set<Stream>();
  private readonly misbehaviours = new Misbehaviours();

  constructor(readonly address: string) {}

  /** Resets the server to its initial state. */
  restart(): void {
    this.dropStreams();
    this.behave();
    this.requests.length = 0;
    this.account = createAccount();
    this.work = new BackgroundWork();
  }

  /** Handles a request. The returned promise never rejects. */
  async receive({ method, url, headers, text }: IncomingRequest): Promise<Outcome> {
    const { pathname: path, searchParams: query } = new URL(url, this.address);
    const body = readBody(text, headers["content-type"]);
    if (!UNNOTED_PATHS.test(path)) this.requests.push({ method, path, headers, body, at: Date.now() });
    return this.misbehaviours.meet(method, path, () => this.reply({ method, path, query, headers, body }));
  }

  private reply(request: Pick<Call, "method" | "path" | "query" | "headers" | "body">): Outcome {
    try {
      const result = this.answer(request);
      if (result instanceof MediaFile) return { status: 200, ...result };
      return this.write(200, result instanceof Raw ? result.body : { success: true, error: null, result });
    } catch (error) {
      if (!(error instanceof Refusal)) console.error(error);
      const { message, errors, status = 500 } = error as Refusal;
      return this.write(status, { success: false, error: { message, errors } });
    }
  }

  /** Checks the credentials and calls the route's handler. */
  answer(request: Pick<Call, "method" | "path" | "query" | "headers" | "body">): unknown {
    const { account, work, address } = this;
    work.completeDue();
    if (!OPEN_PATHS.test(request.path)) checkCredentials(account, request.headers);
    return answer({ ...request, account, work, address });
  }

  /**
   * Simulates a fault for the next `times` requests whose "METHOD /path" contains or matches `request`. Returns a
   * function that ends the fault.
   */
  misbehave(request: string | RegExp, misbehaviour: Misbehaviour, times?: number): () => void {
    return this.misbehaviours.add(request, misbehaviour, times);
  }

  behave(): void {
    this.misbehaviours.clear();
  }

  /** Signs a phone in and returns the values that the app stores after a sign-in. */
  admitPhone(): { host: string; mobile_id: string; api_key: string } {
    const { phone_id, api_key } = addPhone(this.account);
    return { host: this.address, mobile_id: phone_id, api_key };
  }

  addLargeBuilding(deviceCount: number): number {
    const id = this.account.buildings.length + 1;
    this.account.buildings.push(createLargeBuilding(id, deviceCount));
    return id;
  }

  findDevice(id: number): Device {
    return findDeviceById(this.account, id);
  }

  /** Changes the temperature that a thermostat measures. */
  setTemperature(id: number, temperature: number): Device {
    return setRoomTemperature(this.findDevice(id), temperature);
  }

  /** Sends every connected phone a message that a device has changed. */
  push(deviceId: number): void {
    this.pushText(this.describeChange(deviceId));
  }

  /** Creates the message with which the event stream tells phones that a device has changed. */
  describeChange(deviceId: number): string {
    const serializable = describeDevice(this.findDevice(deviceId));
    return this.write(200, { event_type: "update", serializable }).body;
  }

  pushText(text: string): void {
    for (const stream of this.streams) stream.send(text);
  }

  dropStreams(): void {
    for (const stream of this.streams) stream.terminate();
  }

  /** Creates the reply and completes the paths in the record to full URLs. */
  private write(status: number, record: unknown) {
    const complete = (key: string, value: unknown) =>
      typeof value === "string" &&
      /^\/(mobile|feeds)\//.test(value) &&
      /(href|_path|_url|thumbnail)$/.test(key)
        ? this.address + value
        : value;
    return { status, type: JSON_TYPE, body: JSON.stringify(record, complete) };
  }
}

interface IncomingRequest {
  method: string;
  url: string;
  headers: Record<string, string | undefined>;
  text: string;
}

function checkCredentials({ phones }: Account, headers: Call["headers"]): void {
  const phone = phones.find(({ phone_id }) => phone_id === headers["x-mobileid"]);
  if (phone && phone.api_key === headers["x-apikey"]) return;
  throw new Refusal(401, "This mobile device is not valid.");
}

function readBody(text: string, type = ""): unknown {
  if (!text) return {};
  if (type.includes("form-urlencoded")) return Object.fromEntries(new URLSearchParams(text));
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
