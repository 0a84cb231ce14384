import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { afterEach, expect, test, vi } from "vitest";
import { IOSPlatform } from "./ios";

type Answer = object | "silence" | "nonsense";

const commands: { path: string; type: string | undefined; body: string }[] = [];
const realFetch = fetch;
let host: Server;

/** Starts a fake native host. `answer` gets the path of a request and how many times it was requested so far. */
async function startHost(answer: (path: string, times: number) => Answer | Promise<Answer>) {
  commands.length = 0;
  host = createServer(async (request, response) => {
    let body = "";
    for await (const chunk of request) body += chunk;
    const path = request.url ?? "";
    commands.push({ path, type: request.headers["content-type"], body });
    const reply = await answer(path, commands.filter((each) => each.path === path).length);
    if (reply === "silence") return;
    response.writeHead(typeof reply === "object" ? 500 : 200); // The app must ignore the HTTP status.
    response.end(reply === "nonsense" ? "<html>" : JSON.stringify(reply));
  });
  await new Promise<void>((ready) => host.listen(0, "127.0.0.1", ready));
  const { port } = host.address() as AddressInfo;
  // Redirects requests from the host's fixed port to a free port, so that two test runs can't collide.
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

test("a failed request at the start doesn't affect the others, and the stored values are requested again", async () => {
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

test("the app waits 4 seconds for a slow native host, and later sends it what was stored meanwhile", async () => {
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

test('the biometric sign-in is called "Face ID" if the phone has it, and otherwise "fingerprint"', async () => {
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

test("the native host stores a video and returns its URL", async () => {
  await startHost((path) => ({ data: path.startsWith("/temp") ? { url: "file:///clip.mp4" } : {} }));
  const platform = await start();
  expect(await platform.createTemporaryFile("bytes", "mp4")).toBe("file:///clip.mp4");
  expect(commands.at(-1)).toEqual({
    path: "/temp/createTemporaryFile?extension=mp4",
    type: "application/octet-stream",
    body: "bytes",
  });
});

const home = "x".repeat(1000);

// Keep these tests at the end of the file: a write that the host never accepts is repeated until the page closes.
test.each<[string, (times: number, body: string) => boolean | Promise<boolean>, object]>([
  ["takes its time", (times) => new Promise((done) => setTimeout(done, 60 / times, true)), { home }],
  ["refuses all at first", (times) => times > 3, { home }],
  ["refuses now and then", (times) => times % 2 === 0, { home }],
  ["never takes a long text", (_times, body) => body.length < 1000, {}],
])("a native host that %s has the latest values that it accepts in the end", async (_case, takes, more) => {
  const stored = new Map<string, string>();
  await startHost(async (path, times) => {
    const { body } = commands.at(-1) ?? { body: "" };
    if (!path.startsWith("/localStorage") || path.endsWith("getAllStoredValues")) return { data: {} };
    if (!(await takes(times, body))) return { error: true, errorDescription: "busy" };
    const { key, value } = JSON.parse(body);
    if (path.endsWith("clearStoredValues")) stored.clear();
    else if (value === undefined) stored.delete(key);
    else stored.set(key, value);
    return { data: {} };
  });
  const platform = await start();
  platform.setStoredValue("api_key", "old");
  platform.setStoredValue("home", home);
  platform.setStoredValue("pin_number", "4711");
  await expect.poll(() => commands.length).toBeGreaterThan(4);

  platform.clearStoredValues();
  platform.setStoredValue("home", home);
  for (const value of ["1", "2", "3"]) platform.setStoredValue("pin_length", value);
  platform.setStoredValue("locale", "fr_ca");
  platform.clearStoredValue("locale");
  platform.setStoredValue("pin_number", "0815");
  await expect
    .poll(() => Object.fromEntries(stored))
    .toEqual({ pin_length: "3", pin_number: "0815", ...more });
});
