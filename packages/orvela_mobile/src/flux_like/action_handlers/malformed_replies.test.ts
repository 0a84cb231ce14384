import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { MemberList } from "orvela_mobile/framework/member_list";
import { ResourceMap } from "orvela_mobile/framework/resource";
import type { AnyModel } from "orvela_mobile/framework/synced_model";
import { http } from "orvela_mobile/http/client";
import { AppState } from "orvela_mobile/models/app_state";
import { Group, Switch } from "orvela_mobile/models/mixins/device_features";
import { Session } from "orvela_mobile/models/session";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { sleep } from "ov-components/utils/sleep";
import { expect, test } from "vitest";

const run = prepareSignedInRun();

const requests: Record<string, { method: string; path: string; send: () => void }> = {
  session: { method: "POST", path: "/mobile/session", send: () => Dispatch("POPULATE_SESSION") },
  building: { method: "GET", path: "/mobile/houses/1", send: () => Dispatch("REFRESH_LOCATION") },
  poll: { method: "GET", path: "/mobile/houses/1", send: () => Dispatch("LOCATION_POLL_TIMER") },
  device: {
    method: "GET",
    path: "/mobile/devices/11",
    send: () => run.getLocation().get("devices").first()?.fetch(),
  },
};

type Result = Record<string, unknown> & { _links?: Record<string, unknown> };

/** Returns a function that damages a valid reply by applying `change` to the result in the reply. */
const damage = (change: (result: Result) => void) => (text: string) => {
  const reply = JSON.parse(text);
  reply.result.name = "Half of a reply";
  change(reply.result);
  return JSON.stringify(reply);
};

const faults: Record<string, (text: string) => string> = {
  "is cut off": (text) => text.slice(0, -100),
  "is a page of the Wi-Fi's owner": () => "<!doctype html><title>Accept our terms</title>",
  "is 10 MB of nothing": () => " ".repeat(1e7),
  "would replace a prototype": (text) => text.replace("{", '{"\\u005f_proto__":{"name":"Nobody"},'),
  "has no links": damage((result) => delete result._links),
  "has a number in the place of links": damage((result) => Object.assign(result._links ?? {}, { child: 7 })),
  "has a word in the place of a list": damage((result) => Object.assign(result, { features: "none" })),
  "has a name that is no text": damage((result) => Object.assign(result, { name: { first: "Hall" } })),
};

const cases = Object.keys(requests).flatMap((request) =>
  Object.keys(faults).map((fault) => [request, fault]),
);

const describeAll = () =>
  JSON.stringify([
    Store.session?.get("locations").map((location) => location.attributes),
    run
      .getLocation()
      .get("devices")
      .map((device) => device.attributes),
  ]);

test.each(cases)(
  "%s: a reply that %s changes nothing and causes a single message",
  async (request, fault) => {
    const { method, path, send } = requests[request];
    const url = run.server.address + path;
    const text = await http.send<string>({ url, method, dataType: "text", contentType: "application/json" });
    const before = describeAll();
    run.server.misbehave(`${method} ${path}`, { body: faults[fault](text) }, 1);
    send();
    await expect.poll(() => run.toasts).toEqual(["Unknown Error"]);
    await sleep(30);
    expect(run.toasts).toHaveLength(1);
    expect(describeAll()).toBe(before);
  },
);

/** The names of everything in the account and its first building. */
function nameAll(): unknown[] {
  const nameMembers = (model: AnyModel): unknown =>
    Object.values(model.attributes).flatMap((value) =>
      value instanceof MemberList ? [value.map((member) => [getName(member), nameMembers(member)])] : [],
    );
  const getName = ({ attributes }: AnyModel) => (attributes as { name?: string }).name;
  const groups = run
    .getLocation()
    .get("devices")
    .filter((device) => device.isGroup());
  const members = groups.map((group) => group.hasFeature(Group) && group.getGroupMembers().map(getName));
  return [nameMembers(Store.session as Session), members];
}

test("null is ignored in all lists of a reply", async () => {
  const before = nameAll();
  const addNothing = (_name: string, value: unknown) => (Array.isArray(value) ? [null, ...value] : value);
  for (const [method, path] of [
    ["POST", "/mobile/session"],
    ["GET", "/mobile/houses/1"],
  ]) {
    const url = run.server.address + path;
    const reply = await http.send({ url, method, contentType: "application/json" });
    const body = JSON.stringify(JSON.parse(JSON.stringify(reply), addNothing));
    run.server.misbehave(`${method} ${path}`, { body });
  }
  ResourceMap.clearAll();
  setValueAtPath("session", new Session());
  setValueAtPath("appState", new AppState());
  await Store.session?.populate();
  await run.getLocation().whenListsApplied();
  expect(nameAll()).toEqual(before);
  expect(run.toasts).toEqual([]);
});

/** Requests whose replies are damaged, with the action that causes each. */
const answers: [string, string, () => void][] = [
  [
    "a request for details",
    "GET /mobile/devices/11/details",
    () => run.getLocation().get("devices").first()?.fetchWithDetails(),
  ],
  [
    "a rename",
    "PUT /mobile/devices/11",
    () => Dispatch("RESOURCE_CHANGE_NAME_REQUEST", `${run.server.address}/mobile/devices/11`, "Hall"),
  ],
  [
    "an action",
    "POST /mobile/devices/34/switch/off",
    () => {
      const sign = run
        .getLocation()
        .get("devices")
        .find((device) => device.get("name") === "Store Sign");
      if (sign?.hasFeature(Switch)) sign.turnOff().catch(() => {});
    },
  ],
];

test.each(answers)(
  "an invalid record in the reply to %s changes nothing and causes a single message",
  async (_what, call, send) => {
    run.server.findDevice(11).details = {};
    await run.getLocation().fetch();
    await run.getLocation().whenListsApplied();
    const before = describeAll();
    const result = { name: { first: "Hall" }, status: "Half of a reply", _links: {} };
    run.server.misbehave(call, { body: JSON.stringify({ success: true, result }) });
    send();
    await expect.poll(() => run.toasts).toEqual(["Unknown Error"]);
    await sleep(30);
    expect(run.toasts).toHaveLength(1);
    expect(describeAll()).toBe(before);
  },
);
