import { createGroup } from "local_server/devices/group";
import { type LocalServer, startLocalServer } from "local_server/server";
import * as ajaxHooks from "orvela_mobile/ajax_hooks";
import "orvela_mobile/flux_like/action_handlers/location";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { resetStore, Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { ResourceMap } from "orvela_mobile/framework/resource";
import { PlatformInterface } from "orvela_mobile/platform";
import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { AppState } from "./app_state";
import { LocalSettings } from "./local_settings";
import type { Location } from "./location";
import { Group } from "./mixins/device_features";
import { Session } from "./session";

let server: LocalServer;
let shownBuildings: (string | undefined)[];

const onLocationChange = (location: Location) => shownBuildings.push(location.get("name"));

beforeAll(() => {
  ajaxHooks.init();
  Dispatch.on("LOCATION_CHANGE", onLocationChange);
});

beforeEach(async () => {
  server = await startLocalServer();
  shownBuildings = [];
  resetStore();
  ResourceMap.clearAll();
  LocalSettings.clear();
  LocalSettings.setHost(server.address);
  const { login, password } = server.account;
  const reply = await fetch(`${server.address}/mobile/accounts/sign_in`, {
    method: "POST",
    headers: { "content-type": "application/json" },
    body: JSON.stringify({ login, password }),
  });
  const { result } = await reply.json();
  LocalSettings.setMobileIdAndApiKey(result.mobile_id, result.api_key);
});
afterEach(() => server.close());

function startSession(): Session {
  ResourceMap.clearAll();
  const session = new Session();
  Store.appState?.stopListening();
  setValueAtPath("appState", new AppState());
  setValueAtPath("session", session);
  return session;
}

const enter = (location: Location | undefined) =>
  setValueAtPath("appState.currentLocation", location ?? null);

test("a start shows the session cache first, then the server's reply updates the same objects", async () => {
  const first = startSession();
  await first.populate();
  await first.getDefaultLocation()?.whenListsApplied();
  expect(shownBuildings).toEqual(["Main Street Store"]);

  server.account.buildings[0].name = "Corner Store";
  server.account.buildings[0].devices.splice(1);
  const session = startSession();
  const loading = session.populate();
  expect(shownBuildings).toEqual(["Main Street Store", "Main Street Store"]);
  expect(session.get("cached")).toBe(true);
  const building = session.getDefaultLocation();

  await loading;
  expect(session.get("cached")).toBe(false);
  expect(session.getDefaultLocation()).toBe(building);
  expect(shownBuildings.at(-1)).toBe("Corner Store");
  await building?.whenListsApplied();
  expect(building?.get("devices").map((device) => device.get("name"))).toEqual(["Sales Floor"]);
});

test("the session cache contains the first devices of the building that was open last, and no other building", async () => {
  const id = server.addLargeBuilding(110);
  const { devices } = server.account.buildings[id - 1];
  devices.push(createGroup(20, "Floor 2", devices.splice(0, 50)));
  await startSession().populate();
  LocalSettings.setDeviceSortOrder("groups-first");
  LocalSettings.setDefaultLocationId(`${server.address}/mobile/houses/${id}`);
  await startSession().populate();
  expect(Object.keys(PlatformInterface.getSessionCache())).toEqual([
    `${server.address}/mobile/session`,
    LocalSettings.getDefaultLocationId(),
  ]);

  const session = startSession();
  session._loadFromCache();
  const building = session.getDefaultLocation();
  await building?.whenListsApplied();
  const [group, ...others] = building?.get("devices") ?? [];
  expect([group.get("name"), others.length]).toEqual(["Floor 2", 39]);
  expect(group.hasFeature(Group) && group.getGroupMembers().length).toBe(40);
});

test("an unreadable session cache is ignored", async () => {
  const links = { self: { href: `${server.address}/mobile/session` }, child: [null] };
  PlatformInterface.addToSessionCache({ result: { _links: links } });
  await startSession().populate();
  expect(shownBuildings).toEqual(["Main Street Store"]);
});

test("loading the session again doesn't show the session cache again", async () => {
  const session = startSession();
  await session.populate();
  server.account.buildings[0].name = "Corner Store";
  await session.getDefaultLocation()?.fetch();
  shownBuildings = [];
  await session.populate();
  expect(shownBuildings).toEqual(["Corner Store"]);
});

test("the list of buildings follows the server and keeps its existing objects", async () => {
  const session = startSession();
  await session.populate();
  const locations = session.get("locations");
  const [store, warehouse] = locations;
  const changes: string[] = [];
  locations.on("add", (building: Location) => changes.push(`+${building.get("name")}`));
  locations.on("remove", (building: Location) => changes.push(`-${building.get("name")}`));

  const [, kept] = server.account.buildings;
  server.account.buildings = [{ ...kept, id: 5, name: "Annex" }, kept];
  kept.name = "Harbor Hall";
  await session.populate();

  expect(changes).toEqual(["-Main Street Store", "+Annex"]);
  expect(locations.at(1)).toBe(warehouse);
  expect(warehouse.get("name")).toBe("Harbor Hall");
  expect(locations.get(store)).toBeUndefined();
});

test("a start opens the default building, or the first one if the default one doesn't exist", async () => {
  LocalSettings.setDefaultLocationId(`${server.address}/mobile/houses/2`);
  await startSession().populate();
  LocalSettings.setDefaultLocationId("gone");
  PlatformInterface.clearSessionCache();
  await startSession().populate();
  expect(shownBuildings).toEqual(["Harbor Warehouse", "Main Street Store"]);
});

const STORE = 0;
const WAREHOUSE = 1;
const OVERVIEW = -1;

test.each([
  ["in another building than the default one", WAREHOUSE, WAREHOUSE, "Harbor Warehouse"],
  ["in the list of buildings", OVERVIEW, OVERVIEW, undefined],
  ["who moves to another building meanwhile", STORE, WAREHOUSE, "Harbor Warehouse"],
  ["who leaves the building meanwhile", STORE, OVERVIEW, undefined],
])("loading the session again leaves a user %s there", async (_, before, meanwhile, after) => {
  const session = startSession();
  await session.populate();
  const [...buildings] = session.get("locations");
  enter(buildings[before]);
  for (const path of ["POST /mobile/session", "GET /mobile/houses"]) {
    server.misbehave(path, { late: 50 }, 1);
    const loading = session.populate();
    enter(buildings[meanwhile]);
    await loading;
    expect(Store.appState?.currentLocation?.get("name")).toBe(after);
  }
});

test("if the open building was deleted, the default one opens, or none if there is no other", async () => {
  const session = startSession();
  await session.populate();
  enter(session.get("locations").at(1));
  server.account.buildings.splice(1);
  await session.populate();
  expect(Store.appState?.currentLocation?.get("name")).toBe("Main Street Store");
  server.account.buildings = [];
  await session.populate();
  expect(Store.appState?.currentLocation).toBeNull();
});

test("the session contains the user's permissions, the phones and the account", async () => {
  const session = startSession();
  LocalSettings.setMultiVideoEnabled(true);
  await session.populate();
  const { body } =
    server.requests.find(({ method, path }) => method === "POST" && path === "/mobile/session") ?? {};
  expect(body).toMatchObject({ tracked_settings: { dark_mode: false, multi_video_enabled: true } });
  expect(session.attributes).toMatchObject({
    canControlAutomations: true,
    canReceiveNotification: true,
    isActivatedByActivationCode: 0,
  });
  expect(session.get("phones").map((phone) => phone.get("phone_id"))).toContain(LocalSettings.getMobileId());
  const account = session.get("account");
  expect(account?.get("video_storage_quota")).toBe(5 * 1024 ** 3);
  await session.populate();
  expect(session.get("account")).toBe(account);
});

test("a failed load rejects, and the next one can succeed", async () => {
  const session = startSession();
  server.misbehave("POST /mobile/session", { error: 503 }, 1);
  const loading = session.populate();
  expect(session.isPopulating()).toBe(true);
  await expect(loading).rejects.toMatchObject({ status: 503 });
  expect([session.isPopulating(), session.hasPopulated()]).toEqual([false, false]);
  await session.populate();
  expect([session.hasPopulated(), session.isUpToDate()]).toEqual([true, true]);

  server.misbehave("POST /mobile/session", { error: 503 }, 1);
  await expect(session.populate({ quiet: true })).rejects.toMatchObject({ options: { quiet: true } });
  expect(session.isUpToDate()).toBe(true);
});

test("a session that was replaced while loading stores and opens nothing", async () => {
  const session = startSession();
  const loading = session.populate();
  setValueAtPath("session", new Session());
  await loading;
  expect(PlatformInterface.getSessionCache()).toEqual({});
  expect(shownBuildings).toEqual([]);
});

test("the menu shows a badge while an alert waits to be seen", async () => {
  const session = startSession();
  const alerts = session.get("alerts");
  alerts.set([{ id: 1, acknowledged: false }], { parse: true });
  expect(Store.showAlertsBadge).toBe(true);
  alerts.set([{ id: 1, acknowledged: true }], { parse: true });
  expect(Store.showAlertsBadge).toBe(false);
});

test("news count as unread only once the server has confirmed them", () => {
  const session = startSession();
  session.get("news").set([{ unread: true }], { parse: true });
  expect(session.hasUnreadNews()).toBe(true);
  session.set("cached", true);
  expect(session.hasUnreadNews()).toBe(false);
});

test("the indicator of background work is on while the building loads", async () => {
  const states: boolean[] = [];
  const { listenToPath } = await import("orvela_mobile/flux_like/store");
  const note = (isOn: boolean) => states.push(isOn);
  listenToPath("backgroundLoading", note);
  await startSession().populate();
  await expect.poll(() => states).toEqual([true, false]);
});
