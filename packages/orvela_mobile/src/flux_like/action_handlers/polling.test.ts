import { type Fields, findFeature } from "local_server/devices/device";
import { getTransitionPromise } from "orvela_mobile/components/Routing/getTransitionPromise";
import { receiveMessages } from "orvela_mobile/components/Toaster/addMessage";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { holdPolling } from "orvela_mobile/flux_like/holdPolling";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { http } from "orvela_mobile/http/client";
import { Location } from "orvela_mobile/models/location";
import { Alarm, Group, Sensor } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith, Feature } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Session } from "orvela_mobile/models/session";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { sleep } from "ov-components/utils/sleep";
import { expect, onTestFinished, test, vi } from "vitest";
import { pollSoon } from "./polling";

const LONG_AGO = "2020-05-10T09:00:00";

const run = prepareSignedInRun();
/** The number of times that the building was polled since this function was last called. */
const countBuildingPolls = () =>
  run.takeRequests().filter((request) => request === "GET /mobile/houses/1").length;

test("a poll applies what has changed on the server", async () => {
  run.server.account.buildings[0].name = "Renamed elsewhere";
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => run.getLocation().get("name")).toBe("Renamed elsewhere");
});

test.each([
  ["a single link instead of a list", (lists: object[]) => lists[0]],
  ["null among its links", (lists: object[]) => [null, ...lists]],
])("a poll accepts a building with %s", async (_form, wrap) => {
  const url = run.getLocation().url();
  const reply = await http.send<{ result: { name: string; _links: { child: unknown } } }>({ url });
  reply.result.name = "Renamed elsewhere";
  reply.result._links.child = wrap(reply.result._links.child as object[]);
  run.server.misbehave("GET /mobile/houses/1", { body: JSON.stringify(reply) }, 1);
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => run.getLocation().get("name")).toBe("Renamed elsewhere");
  expect(run.getLocation().attributes).not.toHaveProperty("cached");
});

test("of several failed polls in a row, only the first one shows its error", async () => {
  const message = "The building can't be reached at the moment.";
  for (const count of [1, 2]) {
    run.server.misbehave("GET /mobile/houses/1", { error: 500, message }, 2);
    Dispatch("LOCATION_POLL_TIMER");
    await expect.poll(() => run.toasts.length).toBe(count);
    // Waits for the end of the poll, since the toast appears just before it.
    await getTransitionPromise();
    run.takeRequests();
    Dispatch("LOCATION_POLL_TIMER");
    await expect.poll(countBuildingPolls).toBe(1);
    await poll();
    expect(run.toasts).toEqual(Array(count).fill(message));
  }
});

test.each([
  ["a poll", () => poll()],
  ["the user", () => run.getLocation().fetch()],
])(
  "after failed polls, a private message says how old the building's data are, until %s loads them",
  async (_reader, read) => {
    const say = vi.fn();
    const hide = vi.fn();
    receiveMessages(say);
    Dispatch.on("HIDE_TOAST", hide);
    setValueAtPath("appState.userAuthenticated", false);
    run.getLocation().loadedAt = LONG_AGO;
    run.server.misbehave("GET /mobile/houses/1", { error: 500, message: "Down." });
    for (let failures = 1; failures <= 4; failures += 1) {
      pollSoon();
      await expect.poll(countBuildingPolls).toBe(1);
      // The data are old, so that the message comes after the first failure.
      await expect.poll(() => say.mock.calls.length).toBe(2);
    }
    const message =
      "No news of Main Street Store since Sunday, May 10, 2020 9:00 AM: its devices may have changed.";
    await expect
      .poll(() => say.mock.calls)
      .toEqual([
        ["Down.", true],
        [message, true],
      ]);

    run.server.behave();
    await read();
    expect(hide.mock.calls).toEqual([[message]]);
    expect(run.getLocation().loadedAt).not.toContain("2020");
    Dispatch.off("HIDE_TOAST", hide);
  },
);

test("the message about outdated data disappears when the user opens another building", async () => {
  const hide = vi.fn();
  Dispatch.on("HIDE_TOAST", hide);
  onTestFinished(() => void Dispatch.off("HIDE_TOAST", hide));
  run.getLocation().loadedAt = LONG_AGO;
  run.server.misbehave("GET /mobile/houses/1", { error: 500, message: "Down." });
  Dispatch("LOCATION_POLL_TIMER");
  const noNews = expect.stringContaining("No news of Main Street Store");
  await expect.poll(() => run.toasts).toEqual(["Down.", noNews]);
  setValueAtPath("appState.currentLocation", [...(Store.session?.get("locations") ?? [])][1]);
  Dispatch("LOCATION_POLL_TIMER");
  expect(hide.mock.calls).toEqual([[noNews]]);
});

test("a poll also ends if the building has no lists", async () => {
  const reply = await http.send<{ result: { _links: { child?: unknown } } }>({
    url: run.getLocation().url(),
  });
  reply.result._links.child = undefined;
  run.server.misbehave("GET /mobile/houses/1", { body: JSON.stringify(reply) });
  const finished = vi.fn();
  Dispatch.on("LOCATION_POLL_FINISHED", finished);
  setValueAtPath("appState.currentLocation", new Location(reply, { parse: true }));
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => finished.mock.calls.length).toBe(1);
  Dispatch.off("LOCATION_POLL_FINISHED", finished);
});

test("if another user has deleted the open building, the app opens a remaining one", async () => {
  const [, other] = run.server.account.buildings;
  // The data are old, but that the building is gone says enough.
  run.getLocation().loadedAt = LONG_AGO;
  run.server.account.buildings.shift();
  // The list of buildings can't be read at once.
  run.server.misbehave("POST /mobile/session", { error: 503, message: "Down." }, 1);
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(run.takeRequests).toContain("POST /mobile/session");
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => run.getLocation().get("name")).toBe(other.name);
  expect(run.toasts).toEqual(["This building is no longer there.", "Down."]);
});

test.each([
  ["whose list of buildings fails", 503],
  ["that still lists the building", undefined],
])("a server %s isn't asked without a pause for a building that it doesn't find", async (_server, error) => {
  run.server.misbehave("GET /mobile/houses/1", { error: 404 });
  if (error) run.server.misbehave("POST /mobile/session", { error });
  Dispatch("LOCATION_POLL_TIMER");
  await sleep(500);
  const polls = countBuildingPolls();
  expect(polls).toBeGreaterThan(0);
  expect(polls).toBeLessThan(10);
});

/** Polls the building and returns the models that have raised "change" during the poll. */
async function poll(): Promise<unknown[]> {
  const location = run.getLocation();
  const changed: unknown[] = [];
  const listen = (model: unknown) => changed.push(model);
  for (const source of [location, location.get("devices")]) source.on("change", listen);
  const read = vi.spyOn(location, "parse");
  // The timer's poll would be skipped if the previous one were still running.
  pollSoon();
  await expect.poll(() => read.mock.calls.length).toBe(1);
  read.mockRestore();
  await location.whenListsApplied();
  for (const source of [location, location.get("devices")]) source.off("change", listen);
  return changed;
}

test('a poll raises "change" only for the changed device, and keeps the attributes from its details', async () => {
  const [record] = run.server.account.buildings[0].devices;
  record.details = { status_secondary: "Filter is clean" };
  await poll();
  const devices = [...run.getLocation().get("devices")];
  const [device] = devices;
  await device.fetchDetails();

  record.name = "Renamed elsewhere";
  expect(await poll()).toEqual([device]);
  expect([...run.getLocation().get("devices")]).toEqual(devices);
  expect(device.attributes).toMatchObject({
    name: "Renamed elsewhere",
    status_secondary: "Filter is clean",
  });
});

test('a poll also raises "change" for values that only a feature contains: the humidity, the state of an alarm', async () => {
  const find = <F extends Feature>(feature: F) => {
    const device = [...run.getLocation().get("devices")].find((each) => each.hasFeature(feature));
    const id = Number(device?.url()?.split("/").pop());
    const { fields } = findFeature(run.server.findDevice(id), feature.name) as { fields: Fields };
    return [device as DeviceWith<F>, fields] as const;
  };
  const [thermostat, humidity] = find(Sensor);
  const [alarm, siren] = find(Alarm);
  await poll();
  await alarm.toggleAlarm();
  // Waits until the app has read the alarm's new state. Otherwise the app could learn of the change below from this
  // request instead of the next poll.
  await alarm.fetch();
  expect(alarm.isOn()).toBe(true);

  humidity.value = 61;
  siren.status = "off";
  expect(await poll()).toEqual([thermostat, alarm]);
  expect(thermostat.getSensorValue(Sensor.Type.RELATIVE_HUMIDITY)).toBe(61);
  expect(alarm.isOn()).toBe(false);
});

test('the clock of a thermostat raises "change" only while its occupancy is overridden', async () => {
  const clock = vi.spyOn(Date.prototype, "toTimeString").mockReturnValue("14:20:00 GMT");
  const [thermostat] = run.getLocation().get("devices");
  await poll();
  clock.mockReturnValue("14:21:00 GMT");
  expect(await poll()).toEqual([]);

  const [record] = run.server.account.buildings[0].devices;
  const { fields } = findFeature(record, "vantor_occupancy_mode") as { fields: Fields };
  Object.assign(fields.occupancy_override as Fields, { occupancy_override_enabled: 1 });
  await poll();
  clock.mockReturnValue("14:22:00 GMT");
  expect(await poll()).toEqual([thermostat]);
  expect(thermostat.attributes).toMatchObject({ current_time: "14:22:00" });
  clock.mockRestore();
});

test("a poll's reply doesn't overwrite what the server has pushed during the poll", async () => {
  const [device, other] = run.getLocation().get("devices");
  const records = run.server.account.buildings[0].devices;
  const arrive = run.server.misbehave("GET /mobile/houses/1", { answer: "held" }, 1);
  records[1].name = "From the poll";
  const polling = poll();
  await expect.poll(countBuildingPolls).toBe(1);
  records[0].name = "Pushed";
  device.set("name", "Pushed");
  arrive();
  await polling;
  expect([device.get("name"), other.get("name")]).toEqual(["Pushed", "From the poll"]);
});

test("a building that changes during a poll is polled again", async () => {
  const arrive = run.server.misbehave("GET /mobile/houses/1", { answer: "held" }, 1);
  run.takeRequests();
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(countBuildingPolls).toBe(1);
  await run.getLocation().save({ name: "New" });
  run.server.account.buildings[0].name = "Renamed elsewhere";
  arrive();
  await expect.poll(() => run.getLocation().get("name")).toBe("Renamed elsewhere");
});

test("if an edit interrupts a poll that `pollSoon` has requested, the poll is repeated", async () => {
  run.server.misbehave("GET /mobile/houses/1", { answer: "held" }, 1);
  run.takeRequests();
  pollSoon();
  await expect.poll(countBuildingPolls).toBe(1);
  holdPolling()();
  await expect.poll(countBuildingPolls).toBe(1);
});

test("a poll that was due during an edit follows right after the edit", async () => {
  const release = holdPolling();
  Dispatch("LOCATION_POLL_TIMER");
  run.server.account.buildings[0].name = "Renamed elsewhere";
  release();
  await expect.poll(() => run.getLocation().get("name")).toBe("Renamed elsewhere");
});

test("while no building is open, the loaded buildings are polled", async () => {
  const [device] = run.getLocation().get("devices");
  Store.appState?.resetCurrentLocation();
  run.server.account.buildings[0].devices[0].name = "Renamed elsewhere";
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => device.get("name")).toBe("Renamed elsewhere");
  expect(countBuildingPolls()).toBe(1);
});

/** Opens the list of buildings after their contents have been read. */
async function showAllBuildings() {
  const buildings = [...(Store.session?.get("locations") ?? [])];
  for (const building of buildings) await building.fetch();
  await expect.poll(() => buildings.every((each) => each.get("hasParsedChildCollections"))).toBe(true);
  Store.appState?.resetCurrentLocation();
  run.takeRequests();
}

test("in the list of buildings, a single failed poll shows no message about outdated data", async () => {
  await showAllBuildings();
  for (const building of Store.session?.get("locations") ?? []) building.loadedAt = LONG_AGO;
  run.server.misbehave("GET /mobile/houses", { error: 503, message: "Down." });
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => run.toasts).toEqual(["Down.", "Down."]);
  await import("./describeAge");
  expect(run.toasts).toEqual(["Down.", "Down."]);
});

test("while the buildings of the list are being polled, no second round of polls starts", async () => {
  await showAllBuildings();
  const tick = () => Dispatch("LOCATION_POLL_TIMER");
  const listPolls = () => run.server.requests.flatMap(({ path }) => path.match(/houses.*/) ?? []);
  const answer = run.server.misbehave("GET /mobile/houses/1", "held", 1);
  tick();
  tick();
  await expect.poll(listPolls).toEqual(["houses/1"]);
  answer();
  await expect.poll(listPolls).toEqual(["houses/1", "houses/2"]);
  const tickAgain = () => {
    tick();
    return listPolls()[2];
  };
  await expect.poll(tickAgain).toBe("houses/1");
});

test("the open building isn't polled twice at the same time, but another building is polled at once", async () => {
  const [store, warehouse] = [...(Store.session?.get("locations") ?? [])];
  const answer = run.server.misbehave("GET /mobile/houses/1", { answer: "held" }, 1);
  Dispatch("LOCATION_POLL_TIMER");
  Dispatch("LOCATION_POLL_TIMER");
  setValueAtPath("appState.currentLocation", warehouse);
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => warehouse.get("hasParsedChildCollections")).toBe(true);
  expect(countBuildingPolls()).toBe(1);
  answer();
  setValueAtPath("appState.currentLocation", store);
  run.server.account.buildings[0].name = "Renamed elsewhere";
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => store.get("name")).toBe("Renamed elsewhere");
});

test("a building is polled again even if the server is still collecting data for its first poll", async () => {
  const [, warehouse] = [...(Store.session?.get("locations") ?? [])];
  vi.spyOn(warehouse, "populatePendingRequestsRecursively").mockReturnValue(new Promise(() => {}));
  setValueAtPath("appState.currentLocation", warehouse);
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => warehouse.get("hasParsedChildCollections")).toBe(true);
  run.server.account.buildings[1].name = "Renamed elsewhere";
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => warehouse.get("name")).toBe("Renamed elsewhere");
});

test("if the server never answers, a message says how old the building's data are, and polling continues", async () => {
  run.server.misbehave("GET /mobile/houses/1", "never");
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  Dispatch("SETUP_LOCATION_POLLING");
  // Three polls are due after 20, 40 and 60 seconds, and a poll may take 30 seconds.
  await vi.advanceTimersByTimeAsync(90_000);
  Dispatch("TEARDOWN_LOCATION_POLLING");
  const noNews = expect.stringContaining("No news of Main Street Store");
  await expect.poll(() => run.toasts).toEqual(["Request timed out.", noNews]);
  run.server.behave();
  run.server.account.buildings[0].name = "Renamed elsewhere";
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => run.getLocation().get("name")).toBe("Renamed elsewhere");
});

test("an unanswered poll of one building doesn't prevent the polls of others", async () => {
  await showAllBuildings();
  run.server.misbehave("GET /mobile/houses/1", "never");
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  pollSoon();
  Dispatch("SETUP_LOCATION_POLLING");
  await vi.advanceTimersByTimeAsync(90_000);
  Dispatch("TEARDOWN_LOCATION_POLLING");
  await expect.poll(run.takeRequests).toContain("GET /mobile/houses/2");
});

test("a poll overwrites values that were never saved, even if the server's data haven't changed", async () => {
  const devices = [...run.getLocation().get("devices")];
  const group = devices.find((device) => device.hasFeature(Group));
  const member = group?.hasFeature(Group) ? group.getGroupMembers().first() : undefined;
  const setting = devices[0].get("settings").first();
  if (!member || !setting) throw new Error("The building lacks a group or a device with settings");
  const getValues = () => [devices[0].get("name"), member.get("name"), setting.get("value")];
  const values = getValues();
  await poll();

  devices[0].set("name", "Never saved");
  member.set("name", "Never saved");
  setting.set("value", "Never saved");
  await poll();
  expect(getValues()).toEqual(values);
});

test("the reply to a poll from before an edit isn't applied after the edit", async () => {
  const name = run.getLocation().get("name");
  run.server.misbehave("GET /mobile/houses/1", { late: 150 }, 1);
  Dispatch("LOCATION_POLL_TIMER");
  run.server.account.buildings[0].name = "From the server";
  Dispatch("DISABLE_LOCATION_POLLING");
  Dispatch("ENABLE_LOCATION_POLLING");
  await sleep(300);
  expect(run.getLocation().get("name")).toBe(name);
});

test("polling is paused until every hold is released, and releasing too often has no effect", async () => {
  Dispatch("ENABLE_LOCATION_POLLING");
  Dispatch("DISABLE_LOCATION_POLLING");
  Dispatch("DISABLE_LOCATION_POLLING");
  Dispatch("ENABLE_LOCATION_POLLING");
  Dispatch("LOCATION_POLL_TIMER");
  await sleep(50);
  expect(run.takeRequests()).toEqual([]);
  Dispatch("ENABLE_LOCATION_POLLING");
  await expect.poll(countBuildingPolls).toBe(1);
  expect(Store.locationPolling.disableStack).toBe(0);
});

test("a hold that is released after a log-out doesn't release a hold of the next user", () => {
  const releaseLate = holdPolling();
  Dispatch("APP_LOG_OUT");
  const release = holdPolling();
  releaseLate();
  expect(Store.locationPolling.disableStack).toBe(1);
  release();
  expect(Store.locationPolling.disableStack).toBe(0);
});

test("the list of phones is polled while its page is open, if the account has one", async () => {
  clearHistoryAndPush("/app/phones");
  const getPaths = () => run.server.requests.map(({ path }) => path).sort();
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(getPaths).toEqual(["/mobile/alerts", "/mobile/houses/1", "/mobile/phones"]);
  run.takeRequests();
  setValueAtPath("session", new Session());
  pollSoon();
  await expect.poll(getPaths).toContain("/mobile/houses/1");
  await sleep(50);
  expect(getPaths()).toEqual(["/mobile/houses/1"]);
});

test("no error is shown if the phones and alerts time out during a poll", async () => {
  clearHistoryAndPush("/app/phones");
  run.server.misbehave(/phones|alerts/, "never");
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  run.server.account.buildings[0].name = "Read in time";
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(run.takeRequests).toContain("GET /mobile/alerts");
  await expect.poll(() => run.getLocation().get("name")).toBe("Read in time");
  vi.advanceTimersByTime(30_000);
  vi.useRealTimers();
  await sleep(50);
  expect(run.toasts).toEqual([]);
});

test("polling continues after an error", () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  const tick = vi.fn(() => {
    throw new Error("broken");
  });
  Dispatch.on("LOCATION_POLL_TIMER", tick);
  Dispatch("SETUP_LOCATION_POLLING");
  try {
    for (const _tick of [1, 2]) {
      vi.advanceTimersByTime(19_999);
      expect(() => vi.advanceTimersByTime(1)).toThrow("broken");
    }
  } finally {
    Dispatch.off("LOCATION_POLL_TIMER", tick);
    vi.useRealTimers();
  }
});

test("a poll doesn't overwrite a new name that is still being saved", async () => {
  const location = run.getLocation();
  run.server.misbehave("PUT /mobile/houses/1", { late: 200 });
  Dispatch("RESOURCE_CHANGE_NAME_REQUEST", location.url() ?? "", "New name");
  Dispatch("LOCATION_POLL_TIMER");
  await sleep(100);
  expect(location.get("name")).toBe("New name");
});
