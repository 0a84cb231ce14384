import { beginTransition } from "orvela_mobile/components/Routing/getTransitionPromise";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { MediaType } from "orvela_mobile/framework/media_type";
import { Reading } from "orvela_mobile/framework/reading";
import { ResourceMap } from "orvela_mobile/framework/resource";
import { http } from "orvela_mobile/http/client";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { sleep } from "ov-components/utils/sleep";
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { Location } from "./location";

const record = (href: string, more?: object) => ({ ...more, _links: { self: { href } } });

const list = (item_type: MediaType, href: string, items?: object[]) => ({
  href,
  type: MediaType.COLLECTION,
  data: { item_type, items, _links: { self: { href } } },
});

const building = (...child: object[]) => ({
  success: true,
  result: { name: "Store", _links: { self: { href: "houses/1" }, child } },
});

const lamp = (name: string) => record("devices/1", { name, type: "switch", value: 0 });

const answers: number[] = [];
/** The request bodies that the app sent, by method and address. */
const sent: Record<string, unknown[]> = {};

function answer(method: string, url: string, result: object | (() => object)) {
  const reply = ({ data }: { data: unknown }) => {
    const key = `${method} ${url}`;
    sent[key] = [...(sent[key] ?? []), data && JSON.parse(String(data))];
    return JSON.stringify({ success: true, result: typeof result === "function" ? result() : result });
  };
  answers.push(http.intercept({ method, url, reply }));
}

beforeEach(() => {
  ResourceMap.clearAll();
  http.answerDelay = 0;
});
afterEach(() => {
  for (const id of answers.splice(0)) http.clearIntercept(id);
  for (const key of Object.keys(sent)) delete sent[key];
});

test('a poll updates the existing devices, and each raises "change" once', async () => {
  const location = new Location(building(list(MediaType.DEVICE, "devices", [lamp("Lamp")])), { parse: true });
  await location.whenListsApplied();
  const device = location.get("devices").first();
  const onChange = vi.fn();
  device?.on("change", onChange);

  const fresh = building(
    list(MediaType.DEVICE, "devices", [lamp("Desk"), record("devices/2", { name: "New" })]),
  );
  let endTransition = () => {};
  // Ends the page transition even if the test fails, since parsing waits for the end of a transition.
  onTestFinished(() => endTransition());
  device?.once("change", () => {
    endTransition = beginTransition();
  });
  location.set(location.parse(fresh));
  await expect.poll(() => onChange.mock.calls.length).toBe(1);
  await sleep(20);
  // Expects the second device to be missing, since the remaining devices aren't parsed during a page transition.
  expect(ResourceMap.findByHref("devices/2")).toBeUndefined();
  endTransition();
  await location.whenListsApplied();

  expect(location.get("devices").first()).toBe(device);
  expect(location.get("devices").map((each) => each.get("name"))).toEqual(["Desk", "New"]);
  expect(onChange).toHaveBeenCalledOnce();
  expect(ResourceMap.findByHref("devices/1")).toBe(device);
});

test("a later reply replaces an earlier one that is still being parsed", async () => {
  const devices = Array.from({ length: 20 }, (_, id) => record(`devices/${id}`, { name: "Gone" }));
  const location = new Location();
  const read = (...records: object[]) =>
    new Reading().take(() =>
      location.set(location.parse(building(list(MediaType.DEVICE, "devices", records)))),
    );
  read(...devices);
  const earlier = location.whenListsApplied();
  read(lamp("Lamp"));
  await Promise.all([earlier, location.whenListsApplied()]);
  expect(location.get("devices").map((device) => device.get("name"))).toEqual(["Lamp"]);
});

test("a reply doesn't overwrite what changes while it is on its way or being parsed", async () => {
  const reply = (...names: string[]) =>
    building(
      list(
        MediaType.DEVICE,
        "devices",
        names.map((name, id) => record(`devices/${id}`, { name })),
      ),
    );
  const location = new Location(reply("Door", "Desk", "Lamp"), { parse: true });
  await location.whenListsApplied();
  const [door, desk, lamp] = location.get("devices");

  answer("GET", "houses/1", reply("From the server", "Old", "Old").result);
  door.once("change", () => desk.set("name", "Changed late"));
  const loading = location.fetch();
  lamp.set("name", "Changed early");
  await loading;
  await location.whenListsApplied();
  const names = [door, desk, lamp].map((device) => device.get("name"));
  expect(names).toEqual(["From the server", "Changed late", "Changed early"]);
});

test("a device with invalid data doesn't affect the others", async () => {
  const broken = record("devices/9", { features: "none" });
  const location = new Location(building(list(MediaType.DEVICE, "devices", [broken, lamp("Lamp")])), {
    parse: true,
  });
  await location.whenListsApplied();
  expect(location.get("devices").map((device) => device.get("name"))).toEqual(["Lamp"]);
});

test.each([
  [
    "a building without automations is complete and updates voice control",
    building(list(MediaType.DEVICE, "devices", [])),
    true,
    1,
  ],
  [
    "a reply without lists neither completes the building nor updates voice control",
    building(),
    undefined,
    0,
  ],
  [
    "a building from the session cache is complete, but doesn't update voice control",
    { result: { ...building(list(MediaType.DEVICE, "devices", [])).result, cached: true } },
    true,
    0,
  ],
])("%s", async (_case, reply, isComplete, profileUpdates) => {
  const onProfile = vi.fn();
  Dispatch.on("UPDATE_SONAVIK_HOME_PROFILE", onProfile);
  const location = new Location(reply, { parse: true });
  await location.whenListsApplied();
  await Promise.resolve();
  expect(location.get("hasParsedChildCollections")).toBe(isComplete);
  expect(onProfile).toHaveBeenCalledTimes(profileUpdates);
  Dispatch.off("UPDATE_SONAVIK_HOME_PROFILE", onProfile);
});

test("the first devices from the session cache are there at once, in the order that the user has chosen", async () => {
  LocalSettings.setDeviceSortOrder("name");
  const names = Array.from({ length: 40 }, (_, id) => `Room ${id + 10}`);
  const devices = [...names].reverse().map((name) => record(`devices/${name}`, { name }));
  const { result } = building(list(MediaType.DEVICE, "devices", devices));
  const location = new Location({ result: { ...result, cached: true } }, { parse: true });
  const listNames = () => location.get("devices").map((device) => device.get("name"));

  expect(location.get("hasParsedChildCollections")).toBe(true);
  expect(listNames()).toEqual(names.slice(0, 8));
  await location.whenListsApplied();
  expect(listNames()).toEqual(names);
  LocalSettings.clear();
});

test("lists don't change if a reply doesn't contain their items", async () => {
  const location = new Location(
    building(
      list(MediaType.EVENT, "events", [{ description: "Locked" }]),
      list(MediaType.MODE, "modes", [{}]),
    ),
    { parse: true },
  );
  location.set(location.parse(building(list(MediaType.EVENT, "events"))));
  expect(location.get("events").length).toBe(1);
  expect(location.get("modes").length).toBe(1);
  location.set(location.parse(building(list(MediaType.EVENT, "events", []))));
  expect(location.get("events").length).toBe(0);
});

test("while a later page of a list is shown, polls don't replace it", async () => {
  const page = (description: string, next?: string) => ({
    items: [{ description }],
    _links: { self: { href: "events" }, ...(next && { next: { href: next } }) },
  });
  const first = (description: string) =>
    building({
      ...list(MediaType.EVENT, "events"),
      data: { ...page(description, "events/2"), item_type: MediaType.EVENT },
    });
  const location = new Location(first("New"), { parse: true });
  const events = location.get("events");
  const poll = () => {
    location.set(location.parse(first("Newer")));
    return events.map((event) => event.get("description"));
  };

  answer("GET", "events/2", page("Old"));
  await events.fetchNextPage();
  expect(poll()).toEqual(["Old"]);
  expect(events.hasNextPage()).toBe(false);

  answer("GET", "events", page("New"));
  await events.fetch();
  expect(poll()).toEqual(["Newer"]);
});

test("saving a building sends only its name", async () => {
  answer("PUT", "houses/1", record("houses/1", { name: "Depot" }));
  const location = new Location(building(list(MediaType.DEVICE, "devices", [lamp("Lamp")])), { parse: true });
  await location.save({ name: "Depot" });
  expect(sent).toEqual({ "PUT houses/1": [{ name: "Depot" }] });
});

test("after a change of the mode, the modes and the automations are loaded again", async () => {
  const mode = (id: number, current_mode: boolean) =>
    record(`modes/${id}`, { icon: "x/home.png", current_mode });
  const location = new Location(
    building(
      list(MediaType.MODE, "modes", [mode(1, true), mode(2, false)]),
      list(MediaType.AUTOMATION, "auto", []),
    ),
    { parse: true },
  );
  const modes = location.get("modes");
  const [home, away] = modes;
  expect(home.get("icon")).toBe("home");
  expect(modes.getActiveMode()).toBe(home);

  answer("GET", "modes", { items: [mode(1, false), mode(2, true)] });
  answer("GET", "auto", { items: [record("auto/7", { name: "Night" })] });
  // The request to activate the mode fails, since it has no predefined answer. The modes are then fetched again.
  await modes.setActiveMode(away);
  expect(modes.getActiveMode()).toBe(away);
  await expect.poll(() => location.get("automations").first()?.get("name")).toBe("Night");
});

test("the form for a new group is found by its label", async () => {
  const step = (label: string) => ({ data: { label, _links: { next: { href: `new/${label}` } } } });
  const child = list(MediaType.DEVICE, "devices", []);
  Object.assign(child.data._links, {
    template: { href: "devices/new", data: { _links: { "child-schema": [step("Device"), step("Group")] } } },
  });
  const location = new Location(building(child), { parse: true });
  await location.whenListsApplied();
  answer("GET", "devices/new", { _links: { "child-schema": [step("Add Device"), step("Add Group")] } });
  answer("GET", "new/Add Group", { title: "New group" });

  const onForm = vi.fn();
  await location.getChildSchema("group", onForm);
  expect(onForm.mock.calls[0][0].get("title")).toBe("New group");

  await expect(location.getChildSchema("camera", onForm)).rejects.toThrow("no form for it");
  await expect(location.getChildSchema("device", onForm)).rejects.toBeDefined();
  await expect(new Location().getChildSchema("group", onForm)).rejects.toThrow("no edit link");
  expect(onForm).toHaveBeenCalledOnce();
});
