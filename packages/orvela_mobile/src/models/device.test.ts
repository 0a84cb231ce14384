import { ResourceMap } from "orvela_mobile/framework/resource";
import { http } from "orvela_mobile/http/client";
import {
  AccessCode,
  Group,
  LockLock,
  Sensor,
  SolarPanel,
  Switch,
  Thermostat,
} from "orvela_mobile/models/mixins/device_features";
import { beforeEach, expect, test } from "vitest";
import { Device } from "./device";
import { DeviceCollection } from "./device_collection";

const self = (href: string) => ({ _links: { self: { href } } });

function makeThermostat(fields: object = {}, feature: object = {}) {
  return {
    name: "Office",
    type: "thermostat",
    ...self("devices/1"),
    features: [
      { name: "thermostat", setpoint_heat: 70, setpoint_cool: 75, setpoint_increment: 1, ...feature },
    ],
    ...fields,
  };
}

const makeDevice = (record: object) => new Device(record, { parse: true });

beforeEach(() => {
  http.answerDelay = 0;
  ResourceMap.clearAll();
});

test("a device has the attributes and operations of its features, and the compiler knows them after a check", () => {
  const lock = makeDevice({
    type: "lock",
    features: [{ name: "lock_lock", is_locked: true }, { name: "laser" }],
  });
  // @ts-expect-error: `lock` is only known after a check with `hasFeature`
  expect(lock.lock).toBeTypeOf("function");
  expect(lock.hasFeature(Thermostat)).toBe(false);
  if (!lock.hasFeature(LockLock)) throw new Error("no lock");
  expect(lock.get("isLocked")).toBe(true);
  expect(lock.lock).toBeTypeOf("function");
});

test("numbers may be sent as text, and values of a wrong type are ignored without affecting the others", () => {
  const options = [{ label: "Auto", value: "auto" }];
  const device = makeDevice({
    ...self("devices/1"),
    status: ["Idle"],
    battery_level: "70",
    features: [
      {
        name: "thermostat",
        temperature: 70,
        setpoint_heat: null,
        setpoint_cool: {},
        setpoint_increment: "0.5",
        status: { text: "Idle" },
      },
      { name: "thermostat_mode", label: "Mode", display_value: null, options: [...options, null] },
      { name: "thermostat_fan_mode", label: ["Fan"], display_value: "Auto", options },
      { name: "action_buttons", actions: { away: null, home: { href: "/home", button_text: {} } } },
    ],
  });
  expect(device.attributes).toMatchObject({
    status: undefined,
    temperature: 70,
    setpoint_heat: undefined,
    setpoint_cool: undefined,
    temperature_scale: "c",
    battery_level: 70,
    thermostatMode: { label: "Mode", displayValue: undefined, options },
    thermostatFanMode: { label: undefined, displayValue: "Auto", options },
    actions: { home: { href: "/home", button_text: undefined } },
  });
});

test("features ignore null, and convert text to numbers", () => {
  const device = makeDevice({
    ...self("devices/1"),
    features: [
      { name: "dimmer", level: null },
      { name: "access_code", code_length: "4" },
      { name: "vantor", high_low_temp_alert: { high_limit: "100" }, generic_input_sensors: [null] },
    ],
  });
  expect(device.hasFeature(AccessCode) && device.getAccessCodeLength()).toBe(4);
  expect(device.attributes).toMatchObject({
    status: undefined,
    high_low_temp_alert: { high_limit: 100 },
    generic_input_sensors: [],
  });
});

test("devices without a URL are separate devices and can't be fetched", async () => {
  const devices = new DeviceCollection();
  const records = ["Lamp", "Fan"].map((name) => ({ name, _links: { self: { href: null } } }));
  devices.set(records, { parse: true });
  expect(devices.map((device) => device.get("name"))).toEqual(["Lamp", "Fan"]);
  await expect(devices.first()?.fetch()).rejects.toThrow("has no URL");
});

test("attributes that a feature no longer contains are removed, and the record's own fields take precedence", () => {
  const device = makeDevice(makeThermostat({ temperature: 72 }, { temperature: 60, status: "Heating" }));
  if (!device.hasFeature(Thermostat)) throw new Error("no thermostat");
  expect(device.get("temperature")).toBe(72);

  device.set(device.parse(makeThermostat({}, { setpoint_heat: undefined })));
  expect(device.get("setpoint_heat")).toBeUndefined();
  expect(device.get("setpoint_cool")).toBe(75);

  device.set(device.parse({ type: "thermostat", features: [], ...self("devices/1") }));
  expect(device.hasFeature(Thermostat)).toBe(false);
  expect(device.get("setpoint_cool")).toBeUndefined();
});

test("a device keeps its features if the reply to an action contains only a message", async () => {
  const answers = [
    http.intercept({ method: "POST", url: /^/, reply: '{"status":"success","message":"Done"}' }),
    http.intercept({ method: "GET", url: "devices/1", reply: JSON.stringify(makeSwitch(0)) }),
  ];
  const device = makeDevice(makeSwitch(255));
  if (!device.hasFeature(Switch)) throw new Error("no switch");
  await device.turnOff();
  expect(device.hasFeature(Switch)).toBe(true);
  expect(device.get("status")).toBe("off");
  for (const id of answers) http.clearIntercept(id);
});

const makeSwitch = (value: number) => ({ type: "switch", value, ...self("devices/1") });

test("saving a device sends only its name, which can't be empty", () => {
  const device = makeDevice(makeThermostat({ pin_access: { pin_passcode: "8306" } }));
  expect(device.toJSON()).toEqual({ name: "Office" });
  expect(device.save({ name: "" })).toBe(false);
});

test("the members of a group know the group, and stay the same instances after later replies", () => {
  const member = { name: "Zone", type: "thermostat" };
  const makeGroup = (...ids: number[]) => ({
    name: "Floor",
    type: "group",
    ...self("group/1"),
    features: [{ name: "group", members: ids.map((id) => ({ ...member, ...self(`devices/${id}`) })) }],
  });
  const devices = new DeviceCollection();
  devices.set([makeGroup(1, 2)], { parse: true });
  const group = devices.first() as Device;
  if (!group.hasFeature(Group)) throw new Error("no group");
  const members = group.getGroupMembers();
  const second = members.at(1);
  expect(second?.parentGroup).toBe(group);
  expect(group.isNameEditable()).toBe(false);

  group.set(group.parse(makeGroup(2)));
  expect([...group.getGroupMembers()]).toEqual([second]);
  expect(group.getGroupMembers()).toBe(members);

  devices.set([], { parse: true });
  expect(second?.parentGroup).toBeUndefined();
});

test.each([
  ["°F", { setpoint_increment: 1 }, "f", [55, 90, 60, 99]],
  ["°C", { setpoint_increment: 0.5 }, "c", [13, 32, 16, 37]],
  [
    "°F with limits from the server",
    { setpoint_increment: 1, setpoint_heat_max: 95, setpoint_cool_min: 0 },
    "f",
    [55, 95, 60, 99],
  ],
])("a thermostat in %s has the right limits for its setpoints", (_name, feature, scale, limits) => {
  const device = makeDevice(makeThermostat({}, feature));
  if (!device.hasFeature(Thermostat)) throw new Error("no thermostat");
  expect(device.get("temperature_scale")).toBe(scale);
  const names = ["setpoint_heat_min", "setpoint_heat_max", "setpoint_cool_min", "setpoint_cool_max"] as const;
  expect(names.map((name) => device.get(name))).toEqual(limits);
});

test("the readings of sensors have their units", () => {
  const readings = [
    { sensor_type: "Temperature", value: 22, unit: "C" },
    { sensor_type: "Relative Humidity", value: 0, unit: "%" },
    { sensor_type: "motion" },
  ];
  const features = readings.map((reading) => ({ name: "sensor", ...reading }));
  const sensor = makeDevice({ type: "other", features });
  if (!sensor.hasFeature(Sensor)) throw new Error("no sensor");
  expect(sensor.getSensorTypes()).toEqual(["Temperature", "Relative Humidity", "motion"]);
  expect(sensor.getSensorTypes().map(sensor.getSensorDisplayValue)).toEqual(["22 C", "0%", null]);
});

test.each([
  ["switch, off", { type: "switch", value: 0 }, Switch, { status: "off" }],
  ["switch, dimmed", { type: "switch", value: 45 }, Switch, { status: "on" }],
  ["switch with a battery", { type: "switch", features: [{ name: "battery" }] }, Switch, { status: "on" }],
  ["lock with codes", { type: "lock", supports_user_codes: true }, AccessCode, {}],
  [
    "motion sensor",
    { type: "sensor", sensor_type: "motion", current_state_text: "still" },
    Sensor,
    { status: "still" },
  ],
  ["smoke detector", { type: "smoke_detector", value: 0 }, Sensor, {}],
  ["solar panel", { type: "solar_panel", is_setup: true }, SolarPanel, { name: "Energy", icon: "sun" }],
] as const)("an older %s record works like a new one", (_name, record, feature, attributes) => {
  const device = makeDevice({ ...record, ...self("devices/1") });
  expect(device.hasFeature(feature)).toBe(true);
  expect(device.attributes).toMatchObject(attributes);
});
