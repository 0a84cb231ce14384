/**
 * Tests which data the app shows: a reply changes only values that haven't changed since its request was sent. The
 * user's own changes are shown until the server has answered. Changes of a device are sent in the order in which the
 * user made them.
 */
import { describeDevice } from "local_server/areas/devices";
import { findFeature } from "local_server/devices/device";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { Reading } from "orvela_mobile/framework/reading";
import { clearHistoryAndPush } from "orvela_mobile/history";
import type { Device } from "orvela_mobile/models/device";
import {
  ActivateLock,
  Alarm,
  Barrier,
  Colored,
  Speaker,
  Switch,
  Thermostat,
  ThermostatMode,
  UnlockLock,
  Valve,
  VantorOccupancyMode,
} from "orvela_mobile/models/mixins/device_features";
import { isOutOfReach } from "orvela_mobile/models/mixins/device_features/connection";
import type { DeviceWith, Feature } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { FeatureState } from "orvela_mobile/models/mixins/device_features/feature_state";
import type { Mode } from "orvela_mobile/models/mode";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { Url } from "orvela_mobile/url";
import { expect, test, vi } from "vitest";

const run = prepareSignedInRun();

function find<F extends Feature>(feature: F): DeviceWith<F> {
  const device = run
    .getLocation()
    .get("devices")
    .find((each) => each.hasFeature(feature));
  if (!device?.hasFeature(feature)) throw new Error(`The building has no ${feature.name}`);
  return device;
}

/** Returns the fields that the server currently has for a feature of a device. */
function atService(device: Device, feature: string): Record<string, unknown> {
  const { features } = describeDevice(run.server.findDevice(Url.getNumber(device.url() ?? "")));
  return (features as { name: string }[]).find(({ name }) => name === feature) ?? {};
}

function changeElsewhere(device: Device, feature: string, change: object) {
  const record = run.server.findDevice(Url.getNumber(device.url() ?? ""));
  Object.assign(findFeature(record, feature)?.fields ?? {}, change);
}

const reload = () => Store.session?.populate();
const getDevice = () => run.getLocation().get("devices").first() as Device;
const getAutomation = () => run.getLocation().get("automations").first();
const getModes = () => run.getLocation().get("modes");
const getPhones = () => Store.session?.get("phones");
const getSetting = () => getDevice().get("settings").findWhere({ type: "scale" });

/** Requests `path` so that the reply is created before `change` but arrives after it. */
async function readDuring(path: string, read: () => unknown, change: () => unknown) {
  const arrive = run.server.misbehave(`GET ${path}`, { answer: "held" }, 1);
  const reading = read();
  await expect.poll(run.takeRequests).toContain(`GET ${path}`);
  await change();
  arrive();
  await reading;
  await run.getLocation().whenListsApplied();
}

test.each<[string, string, () => unknown, () => unknown, () => unknown, unknown]>([
  [
    "the name of a building",
    "/mobile/houses/1",
    reload,
    () => run.getLocation().save({ name: "New" }),
    () => run.getLocation().get("name"),
    "New",
  ],
  [
    "the name of a device",
    "/mobile/devices/11",
    () => getDevice().fetchWithDetails(),
    () => getDevice().save({ name: "New" }),
    () => getDevice().get("name"),
    "New",
  ],
  [
    "a setting of a device",
    "/mobile/devices/11",
    () => getDevice().fetch(),
    () => getSetting()?.saveValue("c", getDevice()),
    () => getSetting()?.get("value"),
    "c",
  ],
  [
    "the mode of a building",
    "/mobile/houses/1",
    reload,
    () => getModes().setActiveMode(getModes().at(1) as Mode),
    () => getModes().getActiveMode() === getModes().at(1),
    true,
  ],
  [
    "the list of phones after a deletion",
    "/mobile/phones",
    () => {
      clearHistoryAndPush("/app/phones");
      Dispatch("LOCATION_POLL_TIMER");
    },
    () => getPhones()?.at(-1)?.destroy({ wait: true }),
    () => getPhones()?.length === run.server.account.phones.length,
    true,
  ],
])("the reply to an earlier request doesn't overwrite %s", async (_, path, read, change, get, expected) => {
  await readDuring(path, read, change);
  expect(get()).toEqual(expected);
});

test("a mode that the server has accepted is shown even if the modes can't be loaded afterwards", async () => {
  run.server.misbehave("GET /mobile/houses/1/modes", "held");
  const away = getModes().at(1) as Mode;
  const onChanged = vi.fn();
  getModes().setActiveMode(away).then(onChanged);
  await expect.poll(() => onChanged.mock.calls).toHaveLength(1);
  expect(getModes().getActiveMode()).toBe(away);
});

test("an automation that was switched off stays off, also after it is renamed", async () => {
  await readDuring("/mobile/houses/1", reload, () => getAutomation()?.setEnabled(false));
  await getAutomation()?.save({ name: "New" });
  expect([getAutomation()?.get("enabled"), run.server.account.buildings[0].automations[0]]).toMatchObject([
    false,
    { name: "New", enabled: false },
  ]);
});

test.each<[string, (device: DeviceWith<typeof Thermostat>) => Promise<unknown>]>([
  [
    "the end of an override",
    (device) => {
      if (!device.hasFeature(VantorOccupancyMode)) throw new Error("The rooms are never empty");
      return device.setOccupancyOverride("cancel");
    },
  ],
  [
    "another mode",
    (device) => {
      if (!device.hasFeature(ThermostatMode)) throw new Error("The thermostat has one mode");
      return device.setThermostatMode("OFF");
    },
  ],
])("%s is sent after a setpoint that was changed right before", async (_, act) => {
  const thermostat = find(Thermostat);
  // Simulates a tap on an arrow of the setpoint control. The new setpoints are only sent when the edit ends.
  const edit = thermostat.outbox.beginEdit(() => {
    edit.end();
    thermostat.setSetpoints({ heat: 71, cool: 75 });
  });
  await act(thermostat);
  expect(run.takeRequests().filter((request) => request.startsWith("POST"))[0]).toContain("set_setpoints");
  const { setpoint_heat, setpoint_cool } = atService(thermostat, "thermostat");
  expect([thermostat.get("setpoint_heat"), thermostat.get("setpoint_cool")].map(Number)).toEqual(
    [setpoint_heat ?? undefined, setpoint_cool ?? undefined].map(Number),
  );
  expect(setpoint_heat).not.toBe(71);
});

test("a late reply to the renaming of a building doesn't overwrite newer data of its devices", async () => {
  const speaker = find(Speaker);
  const answer = run.server.misbehave("PUT", { answer: "held" }, 1);
  const renaming = run.getLocation().save({ name: "New" });
  await expect.poll(run.takeRequests).toHaveLength(1);
  changeElsewhere(speaker, "speaker", { volume: 5 });
  await speaker.fetch();
  answer();
  await renaming;
  await run.getLocation().whenListsApplied();
  expect(speaker.get("volume")).toBe(5);
});

test("a device that changes while it is being fetched is fetched again", async () => {
  const speaker = find(Speaker);
  const answer = run.server.misbehave("GET /mobile/devices", { answer: "held" }, 1);
  const reading = speaker.fetch();
  await expect.poll(run.takeRequests).toHaveLength(1);
  await speaker.setVolume(70);
  changeElsewhere(speaker, "speaker", { volume: 5 });
  answer();
  await reading;
  await expect.poll(() => speaker.get("volume")).toBe(5);
});

test("a reply is parsed completely even if a later message was parsed first", () => {
  const speaker = find(Speaker);
  const say = (volume: number) => speaker.parse({ features: [{ name: "speaker", volume }] });
  const [answer, message] = [new Reading(), new Reading()];
  message.take(() => say(5));
  answer.take(() => speaker.set(say(70)));
  expect(speaker.get("volume")).toBe(70);
});

test.each([
  ["", undefined],
  [" whose own reply was lost", { answer: "drop" }],
] as const)("the late reply to an earlier change doesn't undo a later one%s", async (_, trouble) => {
  const speaker = find(Speaker);
  const answer = run.server.misbehave("set_volume", { answer: "held" }, 1);
  const first = speaker.setVolume(1);
  await expect.poll(run.takeRequests).toHaveLength(1);
  Dispatch("APP_PAUSE"); // While the app is paused, changes are sent at once.
  if (trouble) run.server.misbehave("set_volume", trouble, 1);
  await speaker.setVolume(70);
  Dispatch("APP_RESUME");
  await speaker.fetch();
  const shown: unknown[] = [];
  speaker.on("change:volume", (_: unknown, volume: unknown) => shown.push(volume));
  answer();
  await first;
  expect(shown).toEqual([]);
  expect([speaker.get("volume"), atService(speaker, "speaker").volume]).toEqual([70, 70]);
});

test("queued changes are sent once for each action, with the latest value", async () => {
  const speaker = find(Speaker);
  const feature = new FeatureState(speaker, "speaker");
  const link = (action: string) => ({ href: `${speaker.url()}/speaker/${action}` });
  feature.applyRecord({ name: "speaker", actions: { set_volume: link("set_volume"), play: link("play") } });
  const setVolume = (volume: number) => feature.performLatest("set_volume", { volume }, { volume });
  const answer = run.server.misbehave("POST", { answer: "held" }, 1);
  const changes = [setVolume(1)];
  await expect.poll(run.takeRequests).toHaveLength(1);
  changes.push(setVolume(2), feature.performLatest("play", {}, { is_playing: true }), setVolume(70));
  answer();
  await Promise.all(changes);
  expect(atService(speaker, "speaker")).toMatchObject({ volume: 70, is_playing: true });
  expect(run.takeRequests()).toHaveLength(2);
});

test("an older message of the server doesn't bring the old colour back while the new one is being sent", async () => {
  const bulb = find(Colored);
  const [red, old] = [{ red: 255 }, bulb.get("color")];
  const answer = run.server.misbehave("set_color", { answer: "held" }, 1);
  const change = bulb.syncColor(red);
  new Reading("pushed").take(() => {
    bulb.set({ color: old });
  });
  expect(bulb.get("color")).toEqual(red);
  answer();
  await change;
  expect(bulb.get("color")).toEqual(red);
});

test("if a setting is refused, the value that another user has set meanwhile is shown", async () => {
  const answer = run.server.misbehave("/settings/", "held", 1);
  const setting = getSetting();
  const saving = setting?.saveValue("c", getDevice());
  expect(setting?.get("value")).toBe("c");
  new Reading().take(() => setting?.set({ value: "k" }));
  run.server.misbehave("/settings/", { error: 422 });
  answer();
  await expect(saving).rejects.toThrow();
  expect(setting?.get("value")).toBe("k");
});

test("a second operation waits for the first, and the same operation runs only once", async () => {
  const sign = find(Switch);
  const answer = run.server.misbehave("POST", { answer: "held" }, 1);
  const turnOff = () => sign.outbox.join("off", sign.turnOff);
  const wishes = [turnOff(), turnOff(), sign.outbox.join("on", sign.turnOn)];
  await expect.poll(run.takeRequests).toHaveLength(1);
  answer();
  await Promise.all(wishes);
  expect(run.takeRequests().filter((request) => request.startsWith("POST"))).toHaveLength(1);
  expect([sign.isOn(), atService(sign, "switch").status]).toEqual([true, "on"]);
});

test.each([
  ["that another user is closing isn't stopped", "open", "closing", "closing"],
  ["that has just closed isn't opened again", "closing", "closed", "closed"],
  ["that has just finished opening is closed", "opening", "open", "closed"],
  ["that is already closing isn't turned round", "closing", "closing", "closing"],
  ["that seems to be closing for ever can still be moved", "closing", "closing", "open", 70_000],
])("a gate %s", async (_, shown, status, expected, age = 0) => {
  const gate = find(Barrier);
  changeElsewhere(gate, "barrier", { status: shown });
  const clock = vi.spyOn(performance, "now").mockReturnValue(performance.now() - age);
  await gate.fetch();
  clock.mockRestore();
  changeElsewhere(gate, "barrier", { status });
  await gate.operateBarrier();
  expect(atService(gate, "barrier").status).toBe(expected);
});

test("if two users turn off a siren at the same moment and it is on again, the app shows this", async () => {
  const siren = find(Alarm);
  changeElsewhere(siren, "alarm", { status: "on" });
  await siren.fetch();
  const answer = run.server.misbehave("POST", { answer: "held" }, 1);
  const turningOff = siren.toggleAlarm();
  await expect.poll(() => atService(siren, "alarm").status).toBe("off");
  changeElsewhere(siren, "alarm", { status: "on" });
  answer();
  await turningOff;
  await expect.poll(siren.isOn).toBe(true);
});

test.each([
  ["once", 1],
  ["twice", 2],
])("the result of an action is shown even if fetching the device fails %s", async (_times, count) => {
  const valve = find(Valve);
  run.server.misbehave(/GET .*devices/, { error: 503 }, count);
  await valve.operateValve();
  await expect.poll(() => isOutOfReach(valve)).toBe(false);
  expect([valve.isValveClosed(), run.toasts]).toEqual([true, []]);
});

test("a device that can't be fetched after an action is out of reach until a later request loads the building", async () => {
  const valve = find(Valve);
  run.server.misbehave(/GET .*devices/, { error: 503 });
  await readDuring("/mobile/houses/1", reload, valve.operateValve);
  expect([isOutOfReach(valve), run.toasts]).toEqual([true, []]);
  await reload();
  await run.getLocation().whenListsApplied();
  expect([valve.isValveClosed(), isOutOfReach(valve)]).toEqual([true, false]);
});

test("closing a valve that another user has just closed leaves it closed", async () => {
  const valve = find(Valve);
  changeElsewhere(valve, "valve", { status: "closed" });
  await valve.operateValve();
  expect([valve.isValveClosed(), atService(valve, "valve").status]).toEqual([true, "closed"]);
});

test.each([
  ["is closed at once when the app is paused", "APP_PAUSE", ["POST /mobile/devices/37/valve/operate"]],
  ["stays open after a log-out", "APP_LOG_OUT", []],
] as const)("a valve whose state is still being fetched %s", async (_, event, expected) => {
  const valve = find(Valve);
  run.server.misbehave("GET /mobile/devices", "held", 1);
  const closing = valve.operateValve();
  await expect.poll(run.takeRequests).toHaveLength(1);
  const start = performance.now();
  Dispatch(event);
  await closing;
  expect(performance.now() - start).toBeLessThan(2500);
  expect(run.takeRequests().filter((request) => request.startsWith("POST"))).toEqual(expected);
});

test("if the reply to a change is lost, the device is fetched and the user is told that the result is unknown", async () => {
  const gate = find(ActivateLock);
  run.server.misbehave("POST", { answer: "drop" }, 1);
  await expect(gate.activate()).rejects.toBeUndefined();
  expect(run.toasts).toEqual(["No answer: it isn't known whether your change got through."]);
  expect(gate.get("status")).toBe("unlocked");
});

test.each<[string, () => Promise<unknown>, () => unknown]>([
  [
    "thermostat",
    () => find(Thermostat).setSetpoints({ heat: 67 }),
    () => find(Thermostat).get("setpoint_heat"),
  ],
  ["sign", () => find(Switch).turnOff(), () => find(Switch).isOn()],
  ["valve", () => find(Valve).operateValve(), () => find(Valve).get("status")],
  ["lock", () => find(UnlockLock).unlock(), () => find(UnlockLock).get("isUnlocked")],
])(
  "a change whose reply was lost counts as successful if the %s has the new state",
  async (_, change, read) => {
    const before = read();
    run.server.misbehave("POST", { answer: "drop" }, 1);
    await change();
    expect(read()).not.toBe(before);
    expect(run.toasts).toEqual([]);
  },
);
