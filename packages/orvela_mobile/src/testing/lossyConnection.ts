/**
 * Simulates a slow, lossy connection between the app and its service. Time is simulated too, so that an hour takes
 * seconds, and the same random seed always gives the same course of events.
 */
import type { LocalServer } from "local_server/server";
import type { createDice } from "ov-components/testing/createDice";
import { setImplementation } from "ov-components/utils/enqueueIn";
import { sleep } from "ov-components/utils/sleep";
import { vi } from "vitest";

/** Replaces the clock by a simulated one, which only `vi` advances. Call it before the first test. */
export function simulateTime() {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "Date", "performance"] });
  // Sets the simulated clock ahead, since modules that are already loaded have stored times of the real clock.
  vi.advanceTimersByTime(600_000);
  // biome-ignore lint/style/noRestrictedGlobals: `vi` has replaced this function by a simulated timer
  setImplementation({ enqueue: setTimeout, cancel: (timer) => clearTimeout(timer as NodeJS.Timeout) });
}

const TROUBLES = ["question lost", "refused", "answer lost", ...Array<undefined>(5)];

/** Connects the app to `server`. `note` is called with a description of each request, reply and message. */
export function connectBadly(
  server: LocalServer,
  { below, pick }: ReturnType<typeof createDice>,
  note: (event: string) => void,
) {
  vi.setSystemTime("2027-01-04T08:00:00Z");
  const line = {
    /** Whether changes may get lost or be refused. Requests that only read data are delayed but always answered. */
    isTroubled: false,
    /** The number of requests and messages that haven't arrived yet. */
    load: 0,
    push,
  };
  let hear = (_message: { data: string }) => {};
  let lastArrival = 0;

  /** Waits for a random time: usually up to 300 milliseconds, sometimes up to `longest`. */
  const travel = (longest: number) => sleep(below(below(3) ? 300 : longest));

  /** Sends the app the device's state as an event-stream message, after all changes under way have been applied. */
  async function push(id: number) {
    line.load += 1;
    await sleep(server.work.duration);
    server.work.completeDue();
    const data = server.describeChange(id);
    // Delays the message until the previous one has arrived, since messages of one stream never overtake each other.
    lastArrival = Math.max(lastArrival, performance.now() + below(3000));
    await sleep(lastArrival - performance.now());
    line.load -= 1;
    note(`  push of /mobile/devices/${id}`);
    hear({ data });
  }

  async function send(url: string, { method = "GET", headers, body }: RequestInit): Promise<Response> {
    const text = String(body ?? "");
    const { pathname } = new URL(url);
    const id = method !== "GET" && /devices.(\d+)/.exec(pathname)?.[1];
    const trouble = line.isTroubled && method !== "GET" ? pick(TROUBLES) : undefined;
    const name = `${method} ${pathname} ${text.slice(0, 60)}`;
    note(`  ${name} leaves`);
    // Delays changes of a device by at most 3 seconds, since the app may send the next change after 5 seconds and the
    // order must stay the same. Other requests aren't delayed, because the app assumes that the server creates a reply
    // as soon as the request was sent.
    if (id) await travel(3000);
    note(`  ${name} ${trouble ?? "arrives"}`);
    if (trouble === "question lost") throw new TypeError("Failed to fetch");
    if (trouble === "refused") return reply(422, '{"error":{"message":"Busy."}}');
    const sent = { method, url, headers: Object.fromEntries(headers as Headers), text };
    const outcome = await server.receive(sent);
    if (id) push(Number(id));
    await travel(8000);
    if (trouble || typeof outcome === "string") throw new TypeError("Failed to fetch");
    note(`  ${name} is answered`);
    return reply(outcome.status, String(outcome.body));
  }

  vi.stubGlobal("fetch", (url: string, init: RequestInit) => {
    line.load += 1;
    return send(url, init).finally(() => {
      line.load -= 1;
    });
  });
  vi.stubGlobal(
    "WebSocket",
    class {
      onopen = () => {};
      onmessage = (_message: object) => {};
      constructor() {
        hear = (message) => this.onmessage(message);
        queueMicrotask(() => this.onopen());
      }
      addEventListener() {}
      close() {}
    },
  );
  return line;
}

/** A minimal `Response`: reading a real one takes real time, which the simulated clock doesn't wait for. */
const reply = (status: number, body: string) =>
  ({ ok: status < 400, status, statusText: "", headers: new Headers(), text: async () => body }) as Response;
