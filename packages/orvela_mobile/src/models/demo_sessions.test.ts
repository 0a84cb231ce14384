import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { ResourceMap } from "orvela_mobile/framework/resource";
import { http } from "orvela_mobile/http/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { CannedSession } from "./canned_session";
import { CommercialDemoSession } from "./commercial_demo_session";
import { DemoSession } from "./demo_session";
import type { Device } from "./device";
import * as Features from "./mixins/device_features";
import type { Feature } from "./mixins/device_features/defineFeature";
import type { Mode } from "./mode";

let session: CannedSession;

beforeEach(() => {
  http.answerDelay = 0;
  ResourceMap.clearAll();
});
afterEach(() => {
  session.destroy();
  vi.useRealTimers();
});

/** Starts the demo and returns its devices by name, including members of groups. */
async function enter(Session: new () => CannedSession): Promise<Record<string, Device>> {
  session = new Session();
  setValueAtPath("session", session);
  await session.populate();
  const location = session.get("locations").first();
  await location?.whenListsApplied();
  const devices = [...(location?.get("devices") ?? [])];
  const members = devices.flatMap((device) =>
    device.hasFeature(Features.Group) ? [...device.getGroupMembers()] : [],
  );
  return Object.fromEntries([...devices, ...members].map((device) => [device.get("name"), device]));
}

function need<F extends Feature>(device: Device, feature: F) {
  if (!device.hasFeature(feature)) throw new Error(`${device.get("name")} has no ${feature.name}`);
  return device;
}

const getFeatureNames = (device: Device) =>
  Object.entries(Features).flatMap(([name, feature]) => (device.hasFeature(feature) ? name : []));

test("the thermostats of the commercial demo have all their features", async () => {
  const devices = await enter(CommercialDemoSession);
  expect(Object.keys(devices)).toEqual(["Springfield", "Clearwater", "Parker Grove", "Show Room", "Offices"]);
  expect(getFeatureNames(devices.Offices)).toEqual([
    "Connection",
    "RuntimeHistory",
    "Schedule",
    "Thermostat",
    "ThermostatFanMode",
    "ThermostatMode",
    "Unenroll",
    "Vantor",
    "VantorOccupancyMode",
  ]);
  const setpoints = ["Springfield", "Clearwater", "Show Room", "Offices"].map((name) => {
    const thermostat = need(devices[name], Features.Thermostat);
    return [thermostat.get("setpoint_heat"), thermostat.get("setpoint_cool")];
  });
  expect(setpoints).toEqual([
    [70, 75],
    [undefined, 75],
    [68, 72],
    [68, undefined],
  ]);
  expect(devices.Springfield.get("settings").length).toBe(6);
});

test("the commercial demo answers all requests of a thermostat", async () => {
  vi.useFakeTimers({ now: new Date(2024, 0, 1, 12), toFake: ["Date"] });
  const { Springfield } = await enter(CommercialDemoSession);
  const mode = need(Springfield, Features.ThermostatMode);
  await mode.setThermostatMode("HEAT");
  expect(mode.get("thermostatMode").value).toBe("AUTO");

  const history = await need(Springfield, Features.RuntimeHistory).getDailyRuntimeHistory();
  expect(history.table?.headings).toHaveLength(8);
  const schedule = await need(Springfield, Features.Schedule).getActiveSchedule();
  expect(schedule.get("days")[5].periods.map(({ time }) => time)).toEqual([0, 450, 750]);
  expect(schedule.get("max_schedule_periods_per_day")).toBe(6);
  const schedules = await need(Springfield, Features.Vantor).getSchedulesWithDefault();
  expect(schedules.map((each) => each.get("name"))).toEqual([
    "7 Day Store Hours",
    "Weekday Only",
    "Monday Closed",
  ]);

  const { result } = await http.send<{ result: { items: { occurred_at: string }[] } }>({
    url: "/events?device_id=11",
  });
  expect(result.items[0].occurred_at).toBe("2024-01-01T11:40:01-05:00");
  expect(result.items[13].occurred_at).toBe("2023-12-31T07:50:01-05:00");
});

test("the demo keeps new names, and ends its predefined answers when it is left", async () => {
  const { Clearwater } = await enter(CommercialDemoSession);
  await Clearwater.save({ name: "Lakeside" });
  await Clearwater.fetch();
  expect(Clearwater.get("name")).toBe("Lakeside");

  const again = new CommercialDemoSession();
  again.destroy();
  const request = vi.spyOn(globalThis, "fetch").mockRejectedValue(new Error("offline"));
  await expect(http.send({ url: "mobile/session" })).rejects.toMatchObject({ statusText: "error" });
  expect(request).toHaveBeenCalled();
  request.mockRestore();
});

test("the residential demo keeps changes to its devices", async () => {
  const devices = await enter(DemoSession);
  expect(session.get("canManageLocks")).toBe(true);

  const lights = need(devices["Living Room Lights"], Features.Switch);
  await lights.turnOff();
  expect(lights.isOn()).toBe(false);

  const thermostat = need(devices.Thermostat, Features.Thermostat);
  await thermostat.get("settings").first()?.saveValue(2, thermostat);
  expect([thermostat.get("setpoint_heat"), thermostat.get("setpoint_cool")]).toEqual([undefined, 80]);

  await thermostat.setSetpoints({ heat: null, cool: 78 });
  await thermostat.get("settings").first()?.saveValue(1, thermostat);
  expect([thermostat.get("setpoint_heat"), thermostat.get("setpoint_cool")]).toEqual([70, undefined]);

  const modes = session.get("locations").first()?.get("modes");
  await modes?.setActiveMode(modes.findWhere({ name: "Away" }) as Mode);
  expect(modes?.getActiveMode()?.get("name")).toBe("Away");

  const lock = need(devices["Front Door Lock"], Features.UnlockLock);
  const openLock = need(devices["Front Door Lock"], Features.LockLock);
  const getState = () => [lock.get("status"), openLock.get("isLocked"), lock.get("isUnlocked")];
  await lock.unlock();
  expect(lock.get("icon")).toEqual({ name: "lock_unlocked", modifiers: ["insecure"] });
  expect(getState()).toEqual(["Unlocked", false, true]);
  await openLock.lock();
  expect(getState()).toEqual(["Locked", true, false]);
});
