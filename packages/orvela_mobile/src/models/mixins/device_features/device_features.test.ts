import { http } from "orvela_mobile/http/client";
import { Device } from "orvela_mobile/models/device";
import { afterEach, beforeEach, expect, test } from "vitest";
import type { DeviceWith, Feature } from "./defineFeature";
import {
  AccessCode,
  ActivateLock,
  Alarm,
  Barrier,
  Colored,
  Dimmer,
  Fan,
  LockLock,
  Occupancy,
  PanTilt,
  RuntimeHistory,
  Schedule,
  Speaker,
  Streamable,
  Switch,
  Thermostat,
  ThermostatFanMode,
  ThermostatMode,
  Unenroll,
  UnlockLock,
  Valve,
  Vantor,
  VantorOccupancyMode,
  WindowShadeOpenCloseStop,
  WindowShadeSetPercentOpen,
} from "./index";

let sent: { method: string; url: string; body?: unknown }[];
let answers: number[];
let features: object[];

/** Each reply renames the device, so that the name tells which one it has taken. */
const makeRecord = (name: string) => ({
  name,
  type: "device",
  features,
  _links: { self: { href: "devices/1" } },
});

beforeEach(() => {
  sent = [];
  http.answerDelay = 0;
  answers = ["GET", "POST"].map((method) =>
    http.intercept({
      method,
      url: /^/,
      reply: ({ url, data }) => {
        sent.push({ method, url, ...(method === "POST" && { body: JSON.parse(data as string) }) });
        const isRefetch = url === "devices/1";
        return JSON.stringify({ result: makeRecord(isRefetch ? "refetched" : "answered") });
      },
    }),
  );
});

afterEach(() => {
  for (const id of answers) http.clearIntercept(id);
});

interface Operation {
  feature: Feature;
  fields: object;
  use: (device: Device) => unknown;
  action: string;
  body?: object;
  /** What the device is called afterwards. */
  takes: "answered" | "refetched" | "untouched";
}

function operation<F extends Feature>(
  feature: F,
  use: (device: DeviceWith<F>) => unknown,
  [action, body]: [action: string, body?: object],
  takes: Operation["takes"],
  fields: object = {},
): Operation {
  return { feature, use: use as Operation["use"], action, body, takes, fields };
}

const limits = { alertHigh: 90, alertLow: 40 };
const pins = {
  pin_enabled: true,
  pin_passcode: "0042",
  technican_pin_enabled: false,
  technican_passcode: "1",
};
const week = { days: [], temperature_scale: "f" as const };

const operations = [
  operation(
    AccessCode,
    (lock) => lock.setTemporaryAccessCode("0042"),
    ["set_temporary", { code: "0042" }],
    "answered",
  ),
  operation(AccessCode, (lock) => lock.removeTemporaryAccessCode(), ["remove_temporary", {}], "answered"),
  operation(ActivateLock, (lock) => lock.activate(), ["activate", {}], "answered"),
  operation(Alarm, (alarm) => alarm.toggleAlarm(), ["toggle", {}], "answered"),
  operation(Barrier, (gate) => gate.operateBarrier(), ["operate", {}], "refetched"),
  operation(Colored, (light) => light.syncColor(), ["set_color", { red: 9 }], "untouched", {
    colors: { red: 9 },
  }),
  operation(Dimmer, (light) => light.setDimmerLevel(40), ["set_level", { value: 40 }], "answered"),
  operation(Fan, (fan) => fan.setFanSpeed(40), ["set_speed", { level: "Medium" }], "untouched"),
  operation(LockLock, (lock) => lock.lock(), ["lock", {}], "answered"),
  operation(Occupancy, (home) => home.toggleOccupancy(), ["set_value", { value: "away" }], "answered", {
    value: "home",
  }),
  operation(Occupancy, (home) => home.toggleOccupancy(), ["set_value", { value: "home" }], "answered", {
    value: "auto-away",
  }),
  operation(PanTilt, (camera) => camera.panLeft(), ["left", {}], "untouched"),
  operation(PanTilt, (camera) => camera.tiltUp(), ["up", {}], "untouched"),
  operation(RuntimeHistory, (stat) => stat.getDailyRuntimeHistory(), ["get_runtime_history"], "untouched"),
  operation(Schedule, (stat) => stat.getActiveSchedule(), ["get_active_schedule", {}], "untouched"),
  operation(Schedule, (stat) => stat.setActiveSchedule(week), ["set_active_schedule", week], "untouched"),
  operation(Speaker, (speaker) => speaker.play(), ["play", {}], "answered"),
  operation(Speaker, (speaker) => speaker.pause(), ["pause", {}], "answered", { is_playing: true }),
  operation(Speaker, (speaker) => speaker.setVolume(0), ["set_volume", { volume: 0 }], "answered"),
  operation(
    Speaker,
    (speaker) => speaker.playFavorite("Jazz"),
    ["play_favorite", { title: "Jazz" }],
    "answered",
  ),
  operation(Streamable, (camera) => camera.toggleStreaming(), ["set_value", { value: true }], "answered"),
  operation(Switch, (light) => light.turnOn(), ["on", {}], "answered"),
  operation(Switch, (light) => light.turnOff(), ["off", {}], "answered"),
  operation(Switch, (light) => light.toggle(), ["toggle", {}], "answered"),
  operation(
    Thermostat,
    (stat) => stat.setSetpoints({ heat: 71 }),
    ["set_heat_setpoint", { heat: 71 }],
    "untouched",
  ),
  operation(
    ThermostatFanMode,
    (stat) => stat.setThermostatFanMode("on"),
    ["update_thermostat_fan_mode", { value: "on", ids: null }],
    "refetched",
  ),
  operation(
    ThermostatMode,
    (stat) => stat.setThermostatMode("HEAT", ["a"]),
    ["update_thermostat_mode", { value: "HEAT", ids: ["a"] }],
    "refetched",
  ),
  operation(Unenroll, (device) => device.unenroll(), ["unenroll", {}], "untouched"),
  operation(UnlockLock, (lock) => lock.unlock(), ["unlock", {}], "answered"),
  operation(Valve, (valve) => valve.operateValve(), ["operate", {}], "refetched"),
  operation(
    Vantor,
    (stat) => stat.setOccupancySetpoints({ preset_heat1: 68 }),
    ["set_occupancy_setpoints", { setpoints: { preset_heat1: 68 } }],
    "refetched",
  ),
  operation(
    Vantor,
    (stat) => stat.setGroupOccupancySetpoints(["a"], {}),
    ["set_group_occupancy_setpoints", { device_ids: ["a"], setpoints: {} }],
    "refetched",
  ),
  operation(
    Vantor,
    (stat) => stat.setGroupHighLowTempAlert(["a"], { ...limits, highLowAlertEnabled: true }),
    [
      "set_group_high_low_temp_alert",
      {
        device_ids: ["a"],
        temperature_high_limit: 90,
        temperature_low_limit: 40,
        notified_for_temperature: true,
      },
    ],
    "refetched",
  ),
  operation(
    Vantor,
    (stat) => stat.setSensorFaultAlert(false),
    ["set_sensor_fault_enabled", { value: false }],
    "refetched",
  ),
  operation(
    Vantor,
    (stat) => stat.setSensorAlert({ ...limits, alertEnabled: true }, "none", 3),
    [
      "set_generic_sensor_alert",
      {
        notified_for_alert: true,
        sensor_high_limit: 90,
        sensor_low_limit: 40,
        notification_type: "none",
        sensor_id: 3,
      },
    ],
    "refetched",
  ),
  operation(Vantor, (stat) => stat.setPinAccess(pins), ["set_pin_access", pins], "refetched"),
  operation(
    Vantor,
    (stat) => stat.setGroupAccessLevel(["a"], "LOW"),
    ["set_group_access_level", { device_ids: ["a"], access_level_type: "LOW" }],
    "refetched",
  ),
  operation(
    Vantor,
    (stat) => stat.setGroupSchedule(["a"], week),
    ["set_group_schedule", { device_ids: ["a"], schedule: week }],
    "untouched",
  ),
  operation(
    VantorOccupancyMode,
    (stat) => stat.setOccupancyOverride("reset"),
    ["set_occupancy_override", { value: "reset" }],
    "refetched",
  ),
  operation(WindowShadeOpenCloseStop, (shade) => shade.stop(), ["stop", {}], "answered"),
  operation(
    WindowShadeSetPercentOpen,
    (shade) => shade.setPercentOpen(30),
    ["set_percent_open", { percent_open: 30 }],
    "answered",
  ),
].map((each) => [`${each.feature.name}: ${each.action} ${JSON.stringify(each.body ?? "")}`, each] as const);

function makeDevice({ feature, fields }: Operation, actions: object): Device {
  features = [{ name: feature.name, ...fields, actions }];
  return new Device(makeRecord("untouched"), { parse: true });
}

test.each(operations)("%s", async (_name, operation) => {
  const method = operation.body ? "POST" : "GET";
  const device = makeDevice(operation, { [operation.action]: { href: "action", method } });
  await operation.use(device);
  expect(sent[0]).toEqual({ method, url: "action", ...(operation.body && { body: operation.body }) });
  expect(sent.slice(1).map(({ url }) => url)).toEqual(operation.takes === "refetched" ? ["devices/1"] : []);
  expect(device.get("name")).toBe(operation.takes);
});

test.each(operations)("%s: fails without the action, and sends nothing", async (_name, operation) => {
  await expect(operation.use(makeDevice(operation, {}))).rejects.toThrow(/\w/);
  expect(sent).toEqual([]);
});
