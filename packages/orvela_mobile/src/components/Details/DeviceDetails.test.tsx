import { buildSettings } from "orvela_mobile/build_settings";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { Device } from "orvela_mobile/models/device";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { launchApp } from "orvela_mobile/testing/launchApp";
import { draw } from "ov-components/testing/draw";
import { afterEach, beforeAll, expect, test } from "vitest";
import { page } from "vitest/browser";
import { DetailsHeaderContainer } from "./DetailsHeaders/DetailsHeaderContainer";

const thermostat = (fields: object = {}) => ({
  name: "thermostat",
  temperature: 71,
  status: "Idle",
  ...fields,
});
const group = { name: "group", members: [{ id: "8", name: "Hall", type: "thermostat" }] };
const outdoorSensor = { name: "sensor", sensor_type: "Outdoor Temperature", value: 22, unit: "C" };
const battery = { name: "battery", label: "88% left" };
const fanMode = (displayValue: string) => ({
  name: "thermostat_fan_mode",
  label: "Fan Mode",
  value: displayValue,
  display_value: displayValue,
  options: [],
});
const makeRecord = (...features: object[]) => ({ id: "7", name: "Lobby", type: "any", features });
const makeDevice = (...features: object[]) => new Device(makeRecord(...features), { parse: true });

const shownPage = () => document.querySelector("main")?.getAttribute("data-component-prop-name");
const text = () => document.querySelector("main")?.textContent;

beforeAll(() => {
  launchApp();
  Dispatch("APP_ENTER_DEMO_MODE");
});

afterEach(() => {
  LocalSettings.setDeviceSortOrder("default");
  buildSettings.edition = "commercial";
});

test.each([
  ["a thermostat", "commercial", [thermostat()], "VantorDeviceDetailsPage", "71°"],
  ["a thermostat", "residential", [thermostat()], "ThermostatDetailsPage", "71°"],
  ["any other device", "commercial", [battery], "VantorDeviceDetailsPage", "88% left"],
  ["any other device", "residential", [battery], "DeviceDetailsPage", "88% left"],
  ["a group", "residential", [group], "GroupDetailsPage", "Hall"],
  [
    "a thermostat with zones",
    "residential",
    [group, thermostat(), outdoorSensor],
    "MultiZoneThermostatDetailsPage",
    "Outside: 22 CHall",
  ],
] as const)("%s opens the right page in the %s edition", async (_, edition, features, name, content) => {
  buildSettings.edition = edition;
  clearHistoryAndPush("/app/devices/details", { device: makeDevice(...features) });
  await expect.poll(shownPage).toBe(name);
  expect(text()).toContain(content);
});

test("the page shows changes of the device, even if the device becomes a group", async () => {
  const device = makeDevice(thermostat(), fanMode("On"));
  clearHistoryAndPush("/app/devices/details", { device });
  await expect.poll(text).toContain("71°");

  device.set(device.parse(makeRecord(thermostat({ temperature: 72 }), fanMode("Auto"))));
  await expect.poll(text).toContain("72°IdleFan Mode Auto");
  device.set(device.parse(makeRecord(group)));
  await expect.poll(shownPage).toBe("GroupDetailsPage");

  await page.getByText("Hall").click();
  await expect.poll(shownPage).toBe("VantorDeviceDetailsPage");
  history.goBack();
  await expect.poll(shownPage).toBe("GroupDetailsPage");
});

test("the page of a group shows a new device order when the user returns to it", async () => {
  const members = ["Zebra", "Apple"].map((name) => ({ id: name, name, type: "thermostat" }));
  const device = makeDevice({ name: "group", members });
  clearHistoryAndPush("/app/devices/details", { device });
  await expect.poll(text).toMatch(/Zebra.*Apple/);
  history.push("/app/home");
  LocalSettings.setDeviceSortOrder("name");
  history.goBack();
  await expect.poll(text).toMatch(/Apple.*Zebra/);
});

const inputs = [
  { sensor_id: 1, label: "Freezer", enabled: true, calibrated_temperature: 4 },
  { sensor_id: 2, label: "Unused", enabled: false, calibrated_temperature: 50 },
];

test.each([
  ["in its feature `vantor`", { features: [{ name: "vantor", generic_input_sensors: inputs }] }],
  ["among its own fields", { generic_input_sensors: inputs }],
])("the page shows the enabled wired inputs that a device has %s", async (_, fields) => {
  const device = new Device({ ...makeRecord(), ...fields }, { parse: true });
  clearHistoryAndPush("/app/devices/details", { device });
  await expect.poll(text).toContain("Freezer 4°");
  expect(text()).not.toContain("Unused");
});

test("the header of a thermostat is at the top of the scrollable area", async () => {
  clearHistoryAndPush("/app/devices/details", { device: makeDevice(thermostat()) });
  await expect.poll(text).toContain("71°");
  const top = (selector: string) => document.querySelector(selector)?.getBoundingClientRect().top;
  expect(top('[data-component-name="ThermostatDetailsHeader"]')).toBe(
    top('[data-component-name="ScrollableAreaWithPullToRefresh"]'),
  );
});

test.each([
  ["commercial", "71°Idle"],
  ["residential", "71°IdleCompressor Speed:\u00a070%"],
] as const)("in the %s edition, the header of a thermostat shows %j", (edition, header) => {
  buildSettings.edition = edition;
  const device = new Device({ ...makeRecord(thermostat()), compressor_speed: 0.7 }, { parse: true });
  expect(draw(<DetailsHeaderContainer model={device} />).element.textContent).toBe(header);
});
