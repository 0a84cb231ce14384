import { type AddressInfo, createServer } from "node:net";
import { startTestServer } from "orvela_mobile/testing/startTestServer";
import { shortenWaits } from "ov-components/testing/shortenWaits";
import { setImplementation } from "ov-components/utils/enqueueIn";
import { sleep } from "ov-components/utils/sleep";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { WebSocket, WebSocketServer } from "ws";
import { endRun } from "./endRun";
import { ErrorReporter } from "./error_reporter";
import { EventStream } from "./event_stream";
import { Emitter } from "./framework/emitter";
import { Reading } from "./framework/reading";
import { ResourceMap } from "./framework/resource";
import { http } from "./http/client";
import { BaseModel } from "./models/base_model";
import { LocalSettings } from "./models/local_settings";

let pushes: WebSocketServer;
let server: Awaited<ReturnType<typeof startTestServer>>;
let link: { href: string; data: { reconnect_href: string } };

beforeEach(async () => {
  vi.stubGlobal("WebSocket", WebSocket);
  shortenWaits(2000);
  LocalSettings.setValue("event_streaming_enabled", true);
  ErrorReporter.reset();
  pushes = new WebSocketServer({ port: 0 });
  const href = `ws://127.0.0.1:${(pushes.address() as AddressInfo).port}`;
  const answers: Parameters<typeof startTestServer>[0] = {};
  server = await startTestServer(answers);
  link = { href: `${href}/first`, data: { reconnect_href: `${server.url}/reserve` } };
  answers["POST /reserve"] = { body: { result: { ...link, href: `${href}/second` } } };
});

afterEach(async () => {
  await EventStream.end();
  endRun();
  pushes.close();
  server.close();
  ResourceMap.clearAll();
  LocalSettings.clear();
  vi.unstubAllGlobals();
});

/** Waits until the app connects to the test's server. Resolves with the server's socket and the requested path. */
const nextConnection = () =>
  new Promise<{ socket: WebSocket; path?: string }>((resolve) => {
    pushes.once("connection", (socket, { url: path }) => resolve({ socket, path }));
  });

const update = (href: string, name: unknown) =>
  JSON.stringify({ event_type: "update", serializable: { name, _links: { self: { href } } } });

test("pushed changes are applied, and invalid messages are ignored", async () => {
  const lamp = new BaseModel({ _links: { self: { href: "/lamps/1" } } }, { parse: true });
  const names: unknown[] = [];
  lamp.on("change:name", () => names.push(lamp.get("name")));
  const connected = nextConnection();
  await EventStream.start(link);
  const { socket } = await connected;
  socket.send(JSON.stringify({ event_type: "delete" }));
  socket.send(update("/lamps/2", "Unknown"));
  socket.send('{"event_type":"update","serializable":{"user_code":"1234"}}');
  socket.send('{"event_type":"update","serializable":{"user_code":x1234}}');
  socket.send(update("/lamps/1", { first: "Desk" }));
  socket.send(update("/lamps/1", "Nobody").replace("{", '{"__proto__":{"event_type":"update"},'));
  socket.send(update("/lamps/1", "Desk"));
  await expect.poll(() => lamp.get("name")).toBe("Desk");
  expect(names).toEqual(["Desk"]);
  expect(ErrorReporter.reports).toHaveLength(4);
  expect(ErrorReporter.reports[0]?.message).toMatch(/^Failed to parse message from Event Stream: ./);
  expect(JSON.stringify(ErrorReporter.reports)).not.toContain("1234");
});

test("an earlier request doesn't overwrite a pushed change, and isn't repeated", async () => {
  const href = `${server.url}/lamps/1`;
  const lamp = new BaseModel({ name: "Lamp", _links: { self: { href } } }, { parse: true });
  const poll = new Reading();
  const connected = nextConnection();
  await EventStream.start(link);
  const { socket } = await connected;
  for (const name of ["One", "Two", "Three"]) socket.send(update(href, name));
  await expect.poll(() => lamp.get("name")).toBe("Three");
  poll.take(() => lamp.set({ name: "Lamp" }));
  expect([lamp.get("name"), server.requests]).toEqual(["Three", []]);
});

test("a lost stream is requested again, but not while the app is paused", async () => {
  const connected = nextConnection();
  await EventStream.start(link);
  EventStream.pause();
  (await connected).socket.close();
  await expect.poll(() => EventStream.connected).toBe(false);
  await EventStream.checkForReconnect();
  expect(server.requests).toEqual([]);

  const reconnected = nextConnection();
  EventStream.resume();
  expect((await reconnected).path).toBe("/second");
  expect(server.requests).toMatchObject([{ call: "POST /reserve", body: "" }]);
});

test("after a hundred lost connections, a single one is open and brings the latest state", async () => {
  const lamp = new BaseModel({ _links: { self: { href: "/lamps/1" } } }, { parse: true });
  const listen = vi.spyOn(Emitter.prototype, "on");
  let connections = 0;
  let mostAtOnce = 0;
  pushes.on("connection", (socket) => {
    connections += 1;
    mostAtOnce = Math.max(mostAtOnce, pushes.clients.size);
    // Closes the socket after different delays, since the app's connection check may come at any time.
    if (connections <= 100) setTimeout(() => socket.terminate(), connections % 4);
    else socket.send(update("/lamps/1", "Desk"));
  });
  await EventStream.start(link);
  const checkAndRead = () => {
    EventStream.checkForReconnect().catch(() => {});
    return lamp.get("name");
  };
  await expect.poll(checkAndRead, { interval: 1 }).toBe("Desk");
  await sleep(50);
  expect([connections, mostAtOnce, pushes.clients.size, server.requests.length]).toEqual([101, 1, 1, 100]);
  expect(listen).not.toHaveBeenCalled();
});

test("if a stream ends soon after its start, the app waits before it reconnects", async () => {
  let goOn: (() => void) | undefined;
  setImplementation({
    enqueue(func, ms) {
      if (ms !== 2000 || goOn) return setTimeout(func, ms);
      goOn = func;
    },
    cancel: (timer) => clearTimeout(timer as NodeJS.Timeout),
  });
  // Simulates an app that has been running for a minute. It must still wait, since the stream itself was short.
  const clock = vi.spyOn(performance, "now").mockReturnValue(60_000);
  pushes.on("connection", (socket) => socket.close());
  await EventStream.start(link);
  await expect.poll(() => goOn).toBeDefined();
  clock.mockRestore();
  expect(server.requests).toEqual([]);
  goOn?.();
  await expect.poll(() => server.requests.length).toBeGreaterThan(0);
});

test.each([
  ["a pause", () => EventStream.pause()],
  ["a log-out", () => EventStream.end()],
])("%s cancels reconnecting, even if a new stream was already requested", async (_what, stop) => {
  const connected = nextConnection();
  await EventStream.start(link);
  http.answerDelay = 0;
  const reply = vi.fn(() => {
    stop();
    return JSON.stringify({ result: link });
  });
  const id = http.intercept({ url: link.data.reconnect_href, reply });
  (await connected).socket.terminate();
  await expect.poll(() => reply.mock.calls.length).toBe(1);
  await sleep(50);
  http.clearIntercept(id);
  expect(pushes.clients.size).toBe(0);
});

test("an unanswered handshake is repeated", async () => {
  setImplementation({
    enqueue: (func) => setTimeout(func, 5),
    cancel: (timer) => clearTimeout(timer as never),
  });
  const attempts = vi.fn();
  const silent = createServer(attempts).listen(0);
  const { port } = silent.address() as AddressInfo;
  const starting = EventStream.start({ href: `ws://127.0.0.1:${port}` });
  await expect.poll(() => attempts.mock.calls.length).toBeGreaterThan(1);
  await EventStream.end();
  await starting;
  silent.close();
});

test("the app gives up after 15 refused connections", async () => {
  const refusals = vi.fn();
  pushes.options.verifyClient = () => {
    refusals();
    return false;
  };
  await expect(EventStream.start(link)).rejects.toThrow("WebSocket Connection Failed");
  expect(refusals).toHaveBeenCalledTimes(15);
});

test("a log-out ends an open stream and the attempts to open one", async () => {
  await EventStream.start(link);
  await EventStream.end();
  expect(EventStream.connected).toBe(false);

  const attempts = vi.fn(() => false);
  pushes.options.verifyClient = attempts;
  const starting = EventStream.start(link);
  await expect.poll(() => attempts.mock.calls.length).toBeGreaterThan(0);
  await EventStream.end();
  await starting;
  expect(attempts.mock.calls.length).toBeLessThan(15);
  expect([EventStream.connected, server.requests]).toEqual([false, []]);
});

test("nothing happens while streaming is switched off", async () => {
  LocalSettings.setValue("event_streaming_enabled", false);
  await EventStream.start(link);
  await EventStream.checkForReconnect();
  expect([EventStream.connected, server.requests]).toEqual([false, []]);
});
