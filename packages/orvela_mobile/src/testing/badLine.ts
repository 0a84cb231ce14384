/**
 * For tests of what comes late or never: the line between the app and its service is slow and loses things. Time is made up: an
 * hour lasts no longer than the work in it, and the same dice always give the same hour.
 */
import type { LocalServer } from "local_server/server";
import type { createDice } from "ov-components/testing/createDice";
import { setImplementation } from "ov-components/utils/enqueueIn";
import { sleep } from "ov-components/utils/sleep";
import { vi } from "vitest";

/** From then on only `vi` lets time pass. Call it before the first test. */
export function makeUpTime() {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "Date", "performance"] });
  // Modules that were loaded before have read the real clock: the made-up one must not be behind it.
  vi.advanceTimersByTime(600_000);
  // biome-ignore lint/style/noRestrictedGlobals: the plain timer, which is a pretended one here
  setImplementation({ enqueue: setTimeout, cancel: (timer) => clearTimeout(timer as NodeJS.Timeout) });
}

const TROUBLES = ["question lost", "refused", "answer lost", ...Array<undefined>(5)];

/** `note` hears of all that goes over the line. */
export function connectBadly(
  server: LocalServer,
  { below, pick }: ReturnType<typeof createDice>,
  note: (event: string) => void,
) {
  vi.setSystemTime("2027-01-04T08:00:00Z");
  const line = {
    /** Whether changes may get lost or be refused. Readings only come late, so that the app can find out what is true. */
    isTroubled: false,
    /** How much is on its way. */
    load: 0,
    push,
  };
  let hear = (_message: { data: string }) => {};
  let lastArrival = 0;

  /** Mostly short. */
  const travel = (longest: number) => sleep(below(below(3) ? 300 : longest));

  /** The service tells the app how a device is, once all is done that it has been asked for. */
  async function push(id: number) {
    line.load += 1;
    await sleep(server.work.duration);
    server.work.completeDue();
    const data = server.describeChange(id);
    // The messages of one stream never overtake each other.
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
    // Changes are under way for less time than the app waits before it sends the next one. Questions arrive at once: the app
    // takes an answer for as old as its question.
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

/** A real `Response` takes real time to be read. */
const reply = (status: number, body: string) =>
  ({ ok: status < 400, status, statusText: "", headers: new Headers(), text: async () => body }) as Response;
