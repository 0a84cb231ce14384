import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import type { Collection } from "orvela_mobile/framework/collection";
import type { Link } from "orvela_mobile/framework/link";
import { ResourceMap } from "orvela_mobile/framework/resource";
import { startTestServer } from "orvela_mobile/testing/startTestServer";
import { shortenWaits } from "ov-components/testing/shortenWaits";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { BaseModel } from "./base_model";

class Door extends BaseModel<{
  name?: string;
  open?: boolean;
  lockHrefs?: string[];
  parts: Collection<BaseModel>;
}> {
  static override nestedCollections = { parts: { model: BaseModel } };

  override parseLinksChild(links: Link[]) {
    return { lockHrefs: links.map((link) => link.getHref()) };
  }
}

const parse = (data: object) => new Door(data, { parse: true });
const toasts = vi.fn();
let server: Awaited<ReturnType<typeof startTestServer>>;

beforeEach(() => {
  shortenWaits(1000);
  Dispatch.on("SERVERSIDE_ERROR_OCCURRED", toasts);
});
afterEach(() => {
  Dispatch.off(null, toasts);
  toasts.mockClear();
  ResourceMap.clearAll();
  server?.close();
});

test.each([
  ["in the field `result`", { success: true, result: { name: "Front" } }, { name: "Front", lockHrefs: [] }],
  [
    "without an envelope",
    { success: false, name: "Front" },
    { success: false, name: "Front", lockHrefs: [] },
  ],
  ["with one link", { _links: { child: { href: "/a" } } }, { lockHrefs: ["/a"] }],
  ["with links", { _links: { child: [{ href: "/a" }, { href: "/b" }] } }, { lockHrefs: ["/a", "/b"] }],
  ["with null among its links", { _links: { child: [null, { href: "/a" }] } }, { lockHrefs: ["/a"] }],
  ['with two "self" links', { _links: { self: [{ href: "/a" }, { href: "/b" }] } }, { id: "/a" }],
])("parses a reply %s", (_form, reply, expected) => {
  expect(parse(reply).attributes).toMatchObject(expected);
});

test("`ResourceMap` returns the latest instance with a URL, except for ephemeral ones, until the log-out", () => {
  const first = parse({ _links: { self: { href: "/doors/1" } } });
  expect(ResourceMap.findByHref("/doors/1")).toBe(first);

  const carrier = new Door();
  carrier.setAsEphemeral();
  carrier.set(carrier.parse({ _links: { self: { href: "/doors/1" } } }));
  expect(carrier.url()).toBe("/doors/1");
  expect(ResourceMap.findByHref("/doors/1")).toBe(first);

  const second = parse({ _links: { self: { href: "/doors/1" } } });
  expect(ResourceMap.findByHref("/doors/1")).toBe(second);

  ResourceMap.clearAll();
  expect(ResourceMap.findByHref("/doors/1")).toBeUndefined();
});

test("a reply without links keeps the URL and the details link, but removes the pending request", () => {
  const door = parse({
    _links: { self: { href: "/1" }, details: { href: "/1/more" }, pending_request: { polling_path: "/p" } },
  });
  door.set(door.parse({ name: "Back" }));
  expect([door.url(), door.hasDetailsLink(), door.hasPendingRequestLink()]).toEqual(["/1", true, false]);
});

test("`setUrlParams` fills in the placeholders of the URL, and a model without a URL is new", () => {
  const door = new Door();
  door.setUrlParams({ page: 2 });
  expect([door.hasUrl(), door.isNew()]).toEqual([false, true]);
  door.setUrl("/doors?page={page}");
  expect(door.url()).toBe("/doors?page=2");
});

test("`Events` raises each event of a resource once, although its lists repeat the event", () => {
  const door = parse({ name: "Front", parts: [{ id: "/hinge" }] });
  const heard: unknown[] = [];
  const listener = (source: unknown) => heard.push(source);
  BaseModel.Events.on("change", listener);
  const hinge = door.get("parts").first();
  hinge?.set({ worn: true });
  hinge?.trigger("change", "something else");
  BaseModel.Events.off("change", listener);
  expect(heard).toEqual([hinge]);
});

test.each([
  ["a message", { error: { message: "No." } }, [{ errorMessage: "No." }]],
  ["texts", { error: { errors: ["One", "Two"] } }, [{ errorMessage: "One" }, { errorMessage: "Two" }]],
  [
    "records, whose unknown fields are left out",
    {
      status: "error",
      options: {
        errors: [
          { message: "Taken", attribute: "name", code: 4 },
          { message: "x", attribute: "" },
        ],
      },
    },
    [{ errorMessage: "Taken", attribute: "name" }, { errorMessage: "x" }],
  ],
  [
    "errors in an unknown format",
    { error: { errors: { name: "Taken" } } },
    [{ errorMessage: "Unknown Error" }],
  ],
  ["plain text", { error: "broken" }, [{ errorMessage: "Unknown Error" }]],
  ["no JSON", "<html>", [{ errorMessage: "Unknown Error" }]],
])("the user is told about a failed request with %s", async (_shape, body, expected) => {
  server = await startTestServer({ "GET /1": { status: 500, body } });
  const door = new Door();
  door.setUrl(`${server.url}/1`);
  await expect(door.fetch()).rejects.toMatchObject({ status: 500 });
  expect(toasts.mock.calls).toEqual([[expected]]);
});

test("an error in a listener rejects the request with this error", async () => {
  server = await startTestServer({ "GET /door": { body: { name: "Front", _links: {} } } });
  const door = new Door();
  door.setUrl(`${server.url}/door`);
  const mistake = new Error("A listener of the app is broken");
  door.on("change:name", () => {
    throw mistake;
  });
  const uncaught = vi.fn();
  process.once("unhandledRejection", uncaught);
  const events: string[] = [];
  for (const event of ["request", "sync", "error"]) door.on(event, () => events.push(event));
  await expect(door.fetch()).rejects.toBe(mistake);
  // Expects "sync" instead of "error", since components wait for "sync" to end their loading state.
  expect(events).toEqual(["request", "sync"]);
  await vi.waitFor(() => expect(uncaught).toHaveBeenCalledWith(mistake, expect.anything()));
});

test("the reply to a POST that only reads data doesn't undo changes that were made meanwhile", async () => {
  server = await startTestServer({ "POST /1": { body: { name: "Front", open: true, _links: {} } } });
  const door = new Door();
  door.setUrl(`${server.url}/1`);
  const reading = door.fetch({ method: "POST" });
  door.set({ name: "Side" });
  await reading;
  expect(door.attributes).toMatchObject({ name: "Side", open: true });
});

test("a lost connection is reported as a network error", async () => {
  const door = new Door();
  door.setUrl("http://127.0.0.1:1/");
  await expect(door.fetch()).rejects.toMatchObject({ status: 0 });
  expect(toasts.mock.calls).toEqual([[[{ errorMessage: "A network error has occurred." }]]]);
});

const save = (door: Door) => door.save({ name: "Side" }, { timeout: 40 });

test.each<[string, string, string | undefined, (door: Door) => unknown]>([
  ["a change", "can't be reached", "http://127.0.0.1:1", save],
  ["a change", "doesn't answer in time", undefined, save],
  ["a deletion", "can't be reached", "http://127.0.0.1:1", (door) => door.fetch({ method: "DELETE" })],
])(
  "the user is told that the result of %s is unknown if the server %s",
  async (_what, _case, address, change) => {
    server = await startTestServer({ "PUT /1": { body: {}, hangs: "at once" } });
    const shown = vi.fn();
    Dispatch.on("SHOW_TOAST", shown);
    setValueAtPath("isNetworkConnected", false);
    const door = new Door({ id: 1 });
    door.setUrl(`${address ?? server.url}/1`);
    await expect(change(door)).rejects.toMatchObject({ status: 0 });
    expect(shown.mock.calls).toEqual([["No answer: it isn't known whether your change got through."]]);
    expect(toasts).not.toHaveBeenCalled();
    setValueAtPath("isNetworkConnected", true);
    Dispatch.off("SHOW_TOAST", shown);
  },
);

test.each(["fetch", "fetchWithDetails", "fetchDetails"] as const)(
  "the user isn't told about an aborted `%s`",
  async (read) => {
    server = await startTestServer({});
    const door = parse({
      _links: { self: { href: `${server.url}/1` }, details: { href: `${server.url}/1/more` } },
    });
    const request = door[read]();
    request.abort();
    await expect(request).rejects.toMatchObject({ statusText: "abort" });
    expect(toasts).not.toHaveBeenCalled();
  },
);

test("a resource and its details are applied as one change, and the resource keeps its URL", async () => {
  const details = { id: 7, open: true, _links: { self: { href: "/1/more" } } };
  server = await startTestServer({
    "GET /1": { body: { success: true, result: { name: "Front", open: false, _links: {} } } },
    "GET /1/more": { body: { success: true, result: details } },
  });
  const door = parse({
    _links: { self: { href: `${server.url}/1` }, details: { href: `${server.url}/1/more` } },
  });
  const onChange = vi.fn();
  door.on("change", onChange);
  await door.fetchWithDetails();
  expect(door.attributes).toMatchObject({ name: "Front", open: true });
  expect(onChange).toHaveBeenCalledOnce();
  const getAddresses = () => [door.url(), (door.attributes as { id?: string }).id];
  expect(getAddresses()).toEqual([`${server.url}/1`, `${server.url}/1`]);

  door.set({ open: false });
  await door.fetchDetails();
  expect(door.get("open")).toBe(true);
  expect(getAddresses()).toEqual([`${server.url}/1`, `${server.url}/1`]);
  expect(() => new Door().fetchDetails()).toThrow("no details link");
});

test("data that the server was still collecting are added to the resource and the members of its lists", async () => {
  server = await startTestServer({
    "GET /p1": [{ body: { status: "update" } }, { body: { status: "success", options: { open: true } } }],
    "GET /p2": { body: { status: "error", options: { message: "Lost." } } },
    "GET /p3": { body: { status: "success", options: { worn: true } } },
  });
  const pending = (path: string) => ({ _links: { pending_request: { polling_path: server.url + path } } });
  const door = parse({ ...pending("/p1"), parts: [pending("/p2"), pending("/p3")] });
  const [lost, found] = door.get("parts");
  expect(door.fetchPendingRequestData()).toBe(door.fetchPendingRequestData());
  await door.populatePendingRequestsRecursively();
  expect([door.get("open"), lost?.get("worn"), found?.get("worn")]).toEqual([true, undefined, true]);
  await expect(lost?.fetchPendingRequestData()).rejects.toThrow("fetchPendingRequestData failed: Lost.");
  expect(await new Door().fetchPendingRequestData()).toEqual({});
});

test("the URL of a command consists of the resource's URL and the command's name", async () => {
  server = await startTestServer({ "PUT /1/activate?a=b": { body: { result: "done" } } });
  const door = new Door();
  door.setUrl(`${server.url}/1?a=b`);
  expect(await door.postCommand("/activate", { method: "PUT" })).toBe("done");
});
