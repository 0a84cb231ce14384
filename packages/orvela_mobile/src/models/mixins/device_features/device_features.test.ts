import { findFeature } from "local_server/devices/device";
import { Device } from "orvela_mobile/models/device";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { shortenWaits } from "ov-components/testing/shortenWaits";
import { beforeAll, expect, test } from "vitest";
import type { DeviceWith, Feature } from "./defineFeature";
import * as Features from "./index";

const run = prepareSignedInRun({ isLoaded: false });

// Shortens the pause between two polls of the progress.
beforeAll(() => {
  shortenWaits(1000);
});

/** What happens after the action: the device is updated with the reply, fetched again, or left as it is. */
type Then = "takes reply" | "reads device" | "reads details" | "rests";

type Operation<D = Device> = [
  use: (device: D) => unknown,
  action: string,
  then: Then,
  body?: object,
  /** The fields of the feature's record before the action. */
  fields?: object,
];

const of = <F extends Feature>(feature: F, ...operations: Operation<DeviceWith<F>>[]) =>
  operations.map((operation) => [feature, operation as Operation] as const);

const ids = ["MarlekKl608c-12"];
const setpoints = { preset_heat1: 68 };
const limits = { alertHigh: 90, alertLow: 40 };
const temperatures = {
  temperature_high_limit: 90,
  temperature_low_limit: 40,
  notified_for_temperature: true,
};
const humidities = { humidity_high_limit: 90, humidity_low_limit: 40, notified_for_humidity: false };
const pins = {
  pin_enabled: true,
  pin_passcode: "0042",
  technican_pin_enabled: false,
  technican_passcode: "1",
};
const week = { days: [], temperature_scale: "f" as const };

const operations = [
  of(
    Features.AccessCode,
    [(lock) => lock.setTemporaryAccessCode("0042"), "set_temporary", "takes reply", { code: "0042" }],
    [(lock) => lock.removeTemporaryAccessCode(), "remove_temporary", "takes reply"],
  ),
  of(Features.ActionButtons, [
    (service) => service.performAction(service.get("actions").good_night),
    "good_night",
    "reads device",
  ]),
  of(Features.ActivateLock, [(lock) => lock.activate(), "activate", "takes reply"]),
  of(Features.AdvancedInfo, [
    (stat) => stat.makeAdvancedInfoRequest(stat.getAdvancedInfoItems()[5]),
    "measure_signal",
    "rests",
  ]),
  of(Features.Alarm, [(alarm) => alarm.toggleAlarm(), "toggle", "takes reply"]),
  of(Features.Barrier, [(gate) => gate.operateBarrier(), "operate", "reads device"]),
  of(Features.Colored, [
    (light) => light.syncColor(),
    "set_color",
    "rests",
    { red: 9 },
    { colors: { red: 9 } },
  ]),
  of(Features.Dimmer, [(light) => light.setDimmerLevel(40), "set_level", "takes reply", { value: 40 }]),
  of(Features.Fan, [(fan) => fan.setFanSpeed(40), "set_speed", "reads device", { level: "Medium" }]),
  of(Features.KV508WifiConfiguration, [
    (stat) => stat.fetchLastUpdateTime(),
    "get_last_update_time",
    "rests",
  ]),
  of(Features.LockLock, [(lock) => lock.lock(), "lock", "takes reply"]),
  of(
    Features.Occupancy,
    [(home) => home.toggleOccupancy(), "set_value", "takes reply", { value: "away" }, { value: "home" }],
    [(home) => home.toggleOccupancy(), "set_value", "takes reply", { value: "home" }, { value: "auto-away" }],
  ),
  of(
    Features.PanTilt,
    [(camera) => camera.panLeft(), "left", "rests"],
    [(camera) => camera.panRight(), "right", "rests"],
    [(camera) => camera.tiltUp(), "up", "rests"],
    [(camera) => camera.tiltDown(), "down", "rests"],
  ),
  of(
    Features.RuntimeHistory,
    [(stat) => stat.getDailyRuntimeHistory(), "get_runtime_history", "rests"],
    [(stat) => stat.getMonthlyRuntimeHistory(), "get_monthly_runtime_history", "rests"],
  ),
  of(
    Features.Schedule,
    [(stat) => stat.enableScheduling(), "enable_scheduling", "reads device"],
    [(stat) => stat.getActiveSchedule(), "get_active_schedule", "rests"],
    [(stat) => stat.getDefaultSchedule(), "get_default_schedule", "rests"],
    [(stat) => stat.setActiveSchedule(week), "set_active_schedule", "rests", week],
  ),
  of(Features.Senvaro, [(service) => service.createSenvaroSchema(), "form", "rests"]),
  of(
    Features.Speaker,
    [(speaker) => speaker.play(), "play", "takes reply"],
    [(speaker) => speaker.pause(), "pause", "takes reply", {}, { is_playing: true }],
    [(speaker) => speaker.seekPrevious(), "seek_previous", "takes reply"],
    [(speaker) => speaker.seekNext(), "seek_next", "takes reply"],
    [(speaker) => speaker.setVolume(0), "set_volume", "takes reply", { volume: 0 }],
    [(speaker) => speaker.playFavorite("Jazz"), "play_favorite", "takes reply", { title: "Jazz" }],
  ),
  of(
    Features.Sprinkler,
    [(sprinkler) => sprinkler.enableStandbyMode(true), "standby_mode", "reads details", { value: true }],
    [(sprinkler) => sprinkler.stopWater(), "stop_water", "reads details"],
    [(sprinkler) => sprinkler.fetchWaterZonesSchema(), "water_zones", "rests"],
  ),
  of(Features.Streamable, [
    (camera) => camera.toggleStreaming(),
    "set_value",
    "takes reply",
    { value: true },
  ]),
  of(
    Features.Switch,
    [(light) => light.turnOn(), "on", "takes reply"],
    [(light) => light.turnOff(), "off", "takes reply"],
    [(light) => light.toggle(), "toggle", "takes reply"],
  ),
  of(Features.Thermostat, [
    (stat) => stat.setSetpoints({ heat: 71 }),
    "set_setpoints",
    "rests",
    { heat: 71 },
  ]),
  of(Features.ThermostatFanMode, [
    (stat) => stat.setThermostatFanMode("on"),
    "update_thermostat_fan_mode",
    "reads device",
    { value: "on", ids: null },
  ]),
  of(Features.ThermostatMode, [
    (stat) => stat.setThermostatMode("HEAT", ids),
    "update_thermostat_mode",
    "reads device",
    { value: "HEAT", ids },
  ]),
  of(Features.Unenroll, [(device) => device.unenroll(), "unenroll", "rests"]),
  of(Features.UnlockLock, [(lock) => lock.unlock(), "unlock", "takes reply"]),
  of(Features.Valve, [(valve) => valve.operateValve(), "operate", "reads device"]),
  of(
    Features.Vantor,
    [
      (stat) => stat.setOccupancySetpoints(setpoints),
      "set_occupancy_setpoints",
      "reads device",
      { setpoints },
    ],
    [
      (stat) => stat.setGroupOccupancySetpoints(ids, setpoints),
      "set_group_occupancy_setpoints",
      "reads device",
      { device_ids: ids, setpoints },
    ],
    [
      (stat) => stat.setHighLowTempAlert({ ...limits, highLowAlertEnabled: true }),
      "set_high_low_temp_alert",
      "reads device",
      temperatures,
    ],
    [
      (stat) => stat.setGroupHighLowTempAlert(ids, { ...limits, highLowAlertEnabled: true }),
      "set_group_high_low_temp_alert",
      "reads device",
      { device_ids: ids, ...temperatures },
    ],
    [
      (stat) => stat.setHumidityAlert({ ...limits, humidityAlertEnabled: false }),
      "set_humidity_alert",
      "reads device",
      humidities,
    ],
    [
      (stat) => stat.setGroupHumidityAlert(ids, { ...limits, humidityAlertEnabled: false }),
      "set_group_humidity_alert",
      "reads device",
      { device_ids: ids, ...humidities },
    ],
    [(stat) => stat.setSensorFaultAlert(false), "set_sensor_fault_enabled", "reads device", { value: false }],
    [
      (stat) => stat.setGroupSensorFaultAlert(ids, true),
      "set_group_sensor_fault_enabled",
      "reads device",
      { device_ids: ids, value: true },
    ],
    [
      (stat) => stat.setSensorAlert({ ...limits, alertEnabled: true }, "none", 1),
      "set_generic_sensor_alert",
      "reads device",
      {
        notified_for_alert: true,
        sensor_high_limit: 90,
        sensor_low_limit: 40,
        notification_type: "none",
        sensor_id: 1,
      },
    ],
    [(stat) => stat.setPinAccess(pins), "set_pin_access", "reads device", pins],
    [
      (stat) => stat.setGroupPinAccess(ids, pins),
      "set_group_pin_access",
      "reads device",
      { device_ids: ids, ...pins },
    ],
    [(stat) => stat.setAccessLevel("MED"), "set_access_level", "reads device", { access_level_type: "MED" }],
    [
      (stat) => stat.setGroupAccessLevel(ids, "LOW"),
      "set_group_access_level",
      "reads device",
      { device_ids: ids, access_level_type: "LOW" },
    ],
    [
      (stat) => stat.setGroupSchedule(ids, week),
      "set_group_schedule",
      "rests",
      { device_ids: ids, schedule: week },
    ],
    [(stat) => stat.getSchedulesWithDefault(), "get_schedules_with_default", "rests"],
  ),
  of(Features.VantorOccupancyMode, [
    (stat) => stat.setOccupancyOverride("reset"),
    "set_occupancy_override",
    "reads device",
    { value: "reset" },
  ]),
  of(
    Features.WindowShadeOpenCloseStop,
    [(shade) => shade.open(), "open", "takes reply"],
    [(shade) => shade.close(), "close", "takes reply"],
    [(shade) => shade.stop(), "stop", "takes reply"],
  ),
  of(Features.WindowShadeSetPercentOpen, [
    (shade) => shade.setPercentOpen(30),
    "set_percent_open",
    "takes reply",
    { percent_open: 30 },
  ]),
  of(Features.ZephlinWifiConfiguration, [
    (stat) => stat.fetchLastUpdateTime(),
    "get_last_update_time",
    "rests",
  ]),
]
  .flat()
  .map(([feature, operation]) => ({ name: `${feature.name} ${operation[1]}`, feature, operation }));

/** Finds a device that supports the action, and its record on the server. */
function findDevice({ feature, operation: [, action, , , fields] }: (typeof operations)[number]) {
  const all = run.server.account.buildings.flatMap(({ devices }) => devices);
  const record = all.find((each) => action in (findFeature(each, feature.name)?.actions ?? {}));
  const served = record && findFeature(record, feature.name);
  if (!record || !served) throw new Error(`The server has no device that can ${action}`);
  Object.assign(served.fields, fields);
  const path = `/mobile/devices/${record.id}`;
  const fetchDevice = async () => {
    const device = new Device();
    device.setUrl(run.server.address + path);
    await device.fetch();
    run.server.requests.length = 0;
    return device;
  };
  return { record, served, path, fetchDevice };
}

test.each(operations)("$name", async (each) => {
  const [use, action, then, body = {}] = each.operation;
  const { record, served, path, fetchDevice } = findDevice(each);
  const device = await fetchDevice();
  const { name } = record;
  record.name = "Renamed meanwhile";
  run.server.work.duration = 0;
  await use(device);

  const requests = run.server.requests.filter((request) => !request.path.includes("/backstage/"));
  // Expects the device to be read before an action that switches between two states.
  if (["operate", "toggle"].includes(action)) expect(requests.shift()?.path).toBe(path);
  const [sent, ...others] = requests;
  const { method = "POST" } = served.actions[action];
  expect(sent).toMatchObject({ method, path: `${path}/${served.name}/${action}`, body });
  const read = { "reads device": [path], "reads details": [`${path}/details`] }[then as string] ?? [];
  expect(others.map((request) => request.path)).toEqual(read);
  const hasNewState = then === "takes reply" || then === "reads device";
  expect(device.get("name")).toBe(hasNewState ? "Renamed meanwhile" : name);
});

test.each(operations)("$name is rejected without a request if the server doesn't offer it", async (each) => {
  const { served, fetchDevice } = findDevice(each);
  Object.assign(served, { actions: {}, links: undefined });
  const [use] = each.operation;
  await expect(use(await fetchDevice())).rejects.toThrow(/\w/);
  expect(run.server.requests).toEqual([]);
});
