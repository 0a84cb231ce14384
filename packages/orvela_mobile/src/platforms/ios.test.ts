import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { afterEach, expect, test, vi } from "vitest";
import { IOSPlatform } from "./ios";

type Answer = object | "silence" | "nonsense";

const commands: { path: string; type: string | undefined; body: string }[] = [];
const realFetch = fetch;
let host: Server;

/** The native host. `answer` gets the path and how often it was asked. */
async function startHost(answer: (path: string, times: number) => Answer | Promise<Answer>) {
  commands.length = 0;
  host = createServer(async (request, response) => {
    let body = "";
    for await (const chunk of request) body += chunk;
    const path = request.url ?? "";
    commands.push({ path, type: request.headers["content-type"], body });
    const reply = await answer(path, commands.filter((each) => each.path === path).length);
    if (reply === "silence") return;
    response.writeHead(typeof reply === "object" ? 500 : 200); // only the envelope counts
    response.end(reply === "nonsense" ? "<html>" : JSON.stringify(reply));
  });
  await new Promise<void>((ready) => host.listen(0, "127.0.0.1", ready));
  const { port } = host.address() as AddressInfo;
  // Two runs of the tests can't share the host's own port.
  vi.stubGlobal("fetch", (url: string, init: RequestInit) =>
    realFetch(url.replace(":4400/", `:${port}/`), init),
  );
}

async function start() {
  const platform = new IOSPlatform();
  await new Promise<void>((ready) => platform.initScriptInterface(ready));
  return platform;
}

const sentWrites = () => commands.filter(({ path }) => /set|clear/.test(path)).map(({ body }) => body);

afterEach(async () => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  host.closeAllConnections();
  await new Promise((done) => host.close(done));
});

test("one failed question at the start costs nothing else, least of all the stored sign-in", async () => {
  await startHost((path, times) => {
    if (path === "/localStorage/getAllStoredValues") {
      return times === 1 ? { error: true, errorDescription: "busy" } : { data: { api_key: "key" } };
    }
    return path === "/misc/isVoiceOverEnabled" ? "nonsense" : { data: { deviceUUID: "phone-1" } };
  });
  const platform = await start();
  expect(platform.getStoredValue("api_key")).toBe("key");
  expect(platform.getStoredValue("missing")).toBeUndefined();
  expect(platform.getAppInfo().device_uuid).toBe("phone-1");
});

test("writes reach the host in their order, however long it takes for each", async () => {
  await startHost(async (path, times) => {
    if (path === "/localStorage/setStoredValue") await new Promise((done) => setTimeout(done, 60 / times));
    return { data: {} };
  });
  const platform = await start();
  for (const value of ["1", "2", "3"]) platform.setStoredValue("pin_length", value);
  platform.clearStoredValue("pin_length");
  expect(platform.getStoredValue("pin_length")).toBeUndefined();
  await expect.poll(() => sentWrites().length).toBe(4);
  expect(sentWrites().map((body) => JSON.parse(body).value)).toEqual(["1", "2", "3", undefined]);
});

test("a slow host holds the start up for 4 seconds, and is then told what the app has stored", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  let answer = (_values: Answer) => {};
  await startHost((path) =>
    path === "/localStorage/getAllStoredValues" ? new Promise((resolve) => (answer = resolve)) : { data: {} },
  );
  const starting = start();
  await expect.poll(() => commands.length).toBe(3);
  await vi.advanceTimersByTimeAsync(4000);
  const platform = await starting;
  platform.setStoredValue("auth_type", "pin");
  expect(platform.hasStoredValues()).toBe(false);

  answer({ data: { api_key: "key" } });
  await expect.poll(() => platform.getStoredValue("api_key")).toBe("key");
  expect(platform.getStoredValue("auth_type")).toBe("pin");
  await expect.poll(sentWrites).toEqual([JSON.stringify({ key: "auth_type", value: "pin" })]);
});

test("the phone's own word for its biometric sign-in follows what it has", async () => {
  await startHost((path, times) =>
    path === "/touchID/isTouchIDAvailable"
      ? { data: { result: true, isActuallyFaceID: times === 1 } }
      : { data: {} },
  );
  const platform = await start();
  await platform.isFingerprintAuthAvailable();
  expect(platform.getBiometricString()).toBe("Face ID");
  await platform.isFingerprintAuthAvailable();
  expect(platform.getBiometricString()).toBe("fingerprint");
});

test("a downloaded video goes to the host as bytes and comes back as an address", async () => {
  await startHost((path) => ({ data: path.startsWith("/temp") ? { url: "file:///clip.mp4" } : {} }));
  const platform = await start();
  expect(await platform.createTemporaryFile("bytes", "mp4")).toBe("file:///clip.mp4");
  expect(commands.at(-1)).toEqual({
    path: "/temp/createTemporaryFile?extension=mp4",
    type: "application/octet-stream",
    body: "bytes",
  });
});
