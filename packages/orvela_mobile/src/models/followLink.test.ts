import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { http } from "orvela_mobile/http/client";
import { startTestServer } from "orvela_mobile/testing/startTestServer";
import { shortenWaits } from "ov-components/testing/shortenWaits";
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { BaseModel } from "./base_model";
import { type FollowLinkOptions, followLink } from "./followLink";

const toasts = vi.fn();
const hold = vi.fn();
const release = vi.fn();
let server: Awaited<ReturnType<typeof startTestServer>>;

const pollingPath = (path: string) => ({ body: { result: { polling_path: `${server.url}${path}` } } });

beforeAll(async () => {
  // Shortens the pause between polls.
  shortenWaits(1000);
  http.addHooks({
    beforeSend(request) {
      if (request.url.endsWith("/hush")) request.timeout = 20;
    },
  });
  Dispatch.on("SERVERSIDE_ERROR_OCCURRED", toasts);
  Dispatch.on("DISABLE_LOCATION_POLLING", hold);
  Dispatch.on("ENABLE_LOCATION_POLLING", release);
});

beforeEach(async () => {
  vi.clearAllMocks();
  const answers: Parameters<typeof startTestServer>[0] = {};
  server = await startTestServer(answers);
  Object.assign(answers, {
    "POST /lock/7": { body: { result: { locked: true } } },
    "PUT /lock/7": { body: { locked: true } },
    "POST /slow": pollingPath("/progress"),
    "GET /progress": [{ body: { status: "update" } }, { body: { status: "success", options: { id: 7 } } }],
    "POST /hopeless": pollingPath("/failure"),
    "GET /failure": { body: { status: "error", options: { message: "Jammed." } } },
    "POST /silent": pollingPath("/silence"),
    "GET /silence": { body: { status: "error", options: {} } },
    "POST /endless": pollingPath("/nothing"),
    "GET /nothing": { body: { status: "update", options: { message: "Still trying" } } },
    "POST /mute": pollingPath("/hush"),
    "GET /hush": { body: {}, hangs: "at once" },
    "POST /forbidden": { status: 403, body: { error: { message: "Not yours." } } },
    "POST /refused": { body: { success: false, error: { message: "Not now." } } },
    "GET /model": { body: { result: { name: "Hall", _links: {} } } },
  });
});
afterEach(() => server.close());
afterAll(() => Dispatch.off(null, null));

const json = JSON.stringify;
test.each<[string, object, FollowLinkOptions | undefined, string, string]>([
  ["POST by default", { href: "/lock/7" }, undefined, "POST /lock/7", ""],
  ["the link's method", { href: "/lock/7", method: "PUT" }, { method: "POST" }, "PUT /lock/7", ""],
  ["the caller's method", { href: "/lock/7", method: "" }, { method: "PUT" }, "PUT /lock/7", ""],
  ["data as JSON", { href: "/lock/7" }, { data: { on: true } }, "POST /lock/7", json({ on: true })],
  [
    "a template",
    { href: "/lock/{door}", templated: true },
    { data: { door: 7 } },
    "POST /lock/7",
    json({ door: 7 }),
  ],
  [
    "the model in a template",
    { href: "/lock/{id}", templated: true },
    { data: "raw" },
    "POST /lock/7",
    "raw",
  ],
])("follows a link with %s", async (_what, link, options, call, body) => {
  const absolute = { ...link, href: server.url + (link as { href: string }).href };
  expect(await followLink(new BaseModel({ id: 7 }), absolute, options)).toEqual({ locked: true });
  expect(server.requests).toMatchObject([{ call, body }]);
});

test("a background job resolves with its result, and polling is paused until then", async () => {
  const model = new BaseModel();
  const events: string[] = [];
  model.on("request sync error", () => events.push("event"));
  const following = followLink(model, { href: `${server.url}/slow` });
  expect([hold.mock.calls.length, release.mock.calls.length]).toEqual([1, 0]);
  expect(await following).toEqual({ id: 7 });
  expect([hold.mock.calls.length, release.mock.calls.length]).toEqual([1, 1]);
  expect(events).toHaveLength(2);
});

test.each<[string, string, FollowLinkOptions?]>([
  ["/forbidden", "Not yours."],
  ["/refused", "Not now."],
  ["/hopeless", "Jammed."],
  ["/silent", "Unknown Error"],
  ["/endless", "Request timed out."],
  ["/mute", "Request timed out.", { isReading: true }],
])("the user is told once about the failure of %s: %s", async (path, errorMessage, other) => {
  const link = { href: server.url + path };
  const options = { maxRequestsCount: 3, ...other };
  await expect(followLink(new BaseModel(), link, options)).rejects.toBeUndefined();
  expect(toasts.mock.calls).toEqual([[[{ errorMessage }]]]);
  expect(release).toHaveBeenCalledOnce();

  await expect(followLink(new BaseModel(), link, { ...options, silent: true })).rejects.toBeUndefined();
  expect(toasts).toHaveBeenCalledOnce();
});

test.each([
  ["", "failed in the background", "/hopeless", 1],
  ["", "never ended", "/endless", 1],
  ["not ", "was refused at once", "/forbidden", 0],
])("the device is %sfetched after an action that %s", async (_not, _how, path, count) => {
  const device = Object.assign(new BaseModel(), { readResult: vi.fn(async () => true) });
  const options = { device, maxRequestsCount: 3 };
  await expect(followLink(device, { href: server.url + path }, options)).rejects.toBeUndefined();
  expect(device.readResult).toHaveBeenCalledTimes(count);
});

test("a background job that never ends counts as successful if the device has the wanted state", async () => {
  const device = Object.assign(new BaseModel({ level: 1 }), { readResult: async () => true });
  const follow = (path: string) =>
    followLink(
      device,
      { href: server.url + path },
      { device, maxRequestsCount: 3, wish: device.wish({ level: 1 }) },
    );
  await follow("/endless");
  expect(toasts).not.toHaveBeenCalled();
  await expect(follow("/hopeless")).rejects.toBeUndefined();
});

test("the resource takes the new state from the reply, or is fetched again", async () => {
  const model = new BaseModel();
  model.setUrl(`${server.url}/model`);
  await followLink(model, { href: `${server.url}/lock/7` }, { updateModelWithResponse: true });
  expect(model.get("locked")).toBe(true);
  await followLink(model, { href: `${server.url}/lock/7` }, { fetchModelWhenDone: true });
  expect(model.get("name")).toBe("Hall");
});

test.each([{ method: 7 }, { method: {} }])(
  "an invalid link causes an error message: %o",
  async (nonsense) => {
    const link = { href: `${server.url}/lock/7`, ...nonsense } as object;
    const onError = vi.fn();
    const model = new BaseModel({ id: 7 });
    model.on("error", onError);
    await expect(followLink(model, link)).rejects.toBeUndefined();
    expect(onError).toHaveBeenCalledOnce();
  },
);

test("a template without values throws an error and doesn't pause polling", () => {
  expect(() => followLink(null, { href: "/lock/{id}", templated: true })).toThrow(
    "templated link without any data",
  );
  expect(hold).not.toHaveBeenCalled();
});
