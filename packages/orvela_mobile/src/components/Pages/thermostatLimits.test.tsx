/** Tests the pages for alerts, passcodes and keypad access of commercial thermostats. */
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { history, type RoutePath } from "orvela_mobile/history";
import { Vantor } from "orvela_mobile/models/mixins/device_features";
import { expectText, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { tap } from "ov-components/testing/tap";
import { beforeEach, expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";

const { server, open } = startSignedInApp();
beforeEach(() => {
  server.work.duration = 0;
});

const check = (name: string) => tap(page.getByRole("checkbox", { name }));
const getField = (id: number, name: string) =>
  server.findDevice(id).features.find((feature) => feature.name === "vantor")?.fields[name];

const findThermostat = (name: string) => {
  const device = Store.appState?.currentLocation
    ?.get("devices")
    .find((device) => device.get("name") === name);
  if (!device?.hasFeature(Vantor)) throw new Error(`${name} is no commercial thermostat`);
  return device;
};
const visit = (path: RoutePath, name: string, state = {}) =>
  (history.push as (path: RoutePath, state: object) => void)(path, {
    device: findThermostat(name),
    ...state,
  });

async function typeCode(code: string) {
  await tap("#mainPin-0");
  await userEvent.keyboard(code);
}
const readCode = () =>
  [...document.querySelectorAll<HTMLInputElement>("[name=mainPin]")].map(({ value }) => value).join("");
const readLimits = () =>
  [...document.querySelectorAll("[data-component-name=VantorNumericUpDownPicker]")].map(
    ({ textContent }) => textContent,
  );

const pins = { pin_enabled: true, technican_pin_enabled: false, technican_passcode: "9164" };

test.each([
  {
    path: "/app/devices/thermostat-alerts/highlowfault",
    field: "high_low_temp_alert",
    async change() {
      await check("Space Temperature Alert Enabled");
      await tap(page.getByRole("button", { name: "up" }).first());
    },
    saved: { high_low_enabled: true, high_limit: 101, low_limit: 45 },
    read: readLimits,
    shown: ["101°", "45°"],
    changeAgain: () => tap(page.getByRole("button", { name: "down" }).last()),
    savedAgain: { high_low_enabled: true, high_limit: 101, low_limit: 44 },
  },
  {
    path: "/app/devices/thermostat-alerts/humidityfault",
    field: "humidity_alert",
    async change() {
      await check("Humidity Alert Enabled");
      await tap(page.getByRole("button", { name: "down" }).first());
    },
    saved: { humidity_enabled: true, high_limit: 55, low_limit: 30 },
    read: readLimits,
    shown: ["55%", "30%"],
    changeAgain: () => check("Humidity Alert Enabled"),
    savedAgain: { humidity_enabled: false, high_limit: 55, low_limit: 30 },
  },
  {
    path: "/app/devices/thermostat-alerts/fault",
    field: "sensor_fault_enabled",
    change: () => check("Thermostat Fault Alerts Enabled"),
    saved: true,
    read: () => find("[role=checkbox]")?.ariaChecked,
    shown: "true",
    changeAgain: () => check("Thermostat Fault Alerts Enabled"),
    savedAgain: false,
  },
  {
    path: "/app/devices/access-restriction",
    field: "access_level",
    change: () => press("Medium"),
    saved: { access_level_type: "MED" },
    read: () => find("[data-is-selected=true] [data-name=childName]")?.textContent,
    shown: "Medium",
    changeAgain: () => press("High"),
    savedAgain: { access_level_type: "HIGH" },
  },
  {
    path: "/app/devices/pin-access",
    field: "pin_access",
    change: () => typeCode("0417"),
    saved: { ...pins, pin_passcode: "0417" },
    read: readCode,
    shown: "0417",
    changeAgain: () => typeCode("2222"),
    savedAgain: { ...pins, pin_passcode: "2222" },
  },
] as const)(
  "$field: a change survives a lost connection, and can be applied to one thermostat or to several",
  async (each) => {
    await open();
    const before = getField(13, each.field);
    visit(each.path, "Sales Floor");
    await each.change();
    Dispatch("NETWORK_CONNECTION_DOWN");
    await expectText("Retry");
    Dispatch("NETWORK_CONNECTION_UP");
    await press("Apply");
    await press("Yes");
    await check("Stock Room");
    await check("Dispatch");
    await press("Apply");
    await expectText("saved successfully.");
    expect([11, 12, 17].map((id) => getField(id, each.field))).toEqual([each.saved, each.saved, each.saved]);
    expect(getField(13, each.field)).toEqual(before);

    // Finds the thermostat anew for each check, since the session is loaded again after the save.
    const attribute = () => findThermostat("Stock Room").get(each.field);
    await expect.poll(attribute).toEqual(each.saved);
    visit(each.path, "Stock Room");
    await expect.poll<unknown>(each.read).toEqual(each.shown);
    await each.changeAgain();
    await press("Apply");
    await press("No");
    await expect.poll(attribute).toEqual(each.savedAgain);
    expect(getField(11, each.field)).toEqual(each.saved);
  },
);

test("an incomplete passcode isn't sent, and a refused one stays in its field", async () => {
  await open("Sales Floor", "Settings", "Restrictions: Passcode");
  await typeCode("12{Backspace}");
  await press("Apply");
  await expectText("PIN must be four numeric digits");
  await typeCode("1234");
  server.misbehave("set_pin_access", { error: 422, message: "The thermostat is locked." }, 1);
  await press("Apply");
  await press("No");
  await expectText("The thermostat is locked.");
  expect(page.getByText("Unexpected Error").query()).toBeNull();
  expect(readCode()).toBe("1234");
  expect(getField(11, "pin_access")).toMatchObject({ pin_passcode: "8306" });
});

test("for a thermostat without passcodes, empty and disabled passcodes are saved", async () => {
  const vantor = server.findDevice(11).features.find(({ name }) => name === "vantor");
  Object.assign(vantor?.fields ?? {}, { pin_access: null });
  await open("Sales Floor", "Settings", "Restrictions: Passcode");
  await press("Apply");
  await press("No");
  await expectText("PINs saved successfully.");
  expect(server.requests.find(({ path }) => path.endsWith("/set_pin_access"))?.body).toEqual({
    pin_enabled: false,
    pin_passcode: "",
    technican_pin_enabled: false,
    technican_passcode: "",
  });
});

test("the page for passcodes only opens after missing passcodes were fetched from the server", async () => {
  await open();
  findThermostat("Sales Floor").unset("pin_access");
  server.misbehave("GET /mobile/devices/11", { error: 500, message: "Try again later." }, 1);
  visit("/app/devices/pin-access", "Sales Floor");
  await expectText("Try again later.");
  await expect.element(page.getByText("Stock Room", { exact: true })).toBeVisible();
  visit("/app/devices/pin-access", "Sales Floor");
  await expect.poll(readCode).toBe("8306");
});

test("the page shows the thermostat's current access level, even while the session is still loading", async () => {
  await open();
  const vantor = server.findDevice(11).features.find(({ name }) => name === "vantor");
  Object.assign(vantor?.fields ?? {}, { access_level: { access_level_type: "HIGH" } });
  server.misbehave("POST /mobile/session", "held");
  Dispatch("POPULATE_SESSION");
  visit("/app/devices/access-restriction", "Sales Floor");
  const getLevel = () => find("[data-is-selected=true] [data-name=childName]")?.textContent;
  await expect.poll(getLevel).toBe("High");

  await press("Medium");
  server.misbehave("GET /mobile/devices/11", { error: 500 });
  Dispatch("NETWORK_CONNECTION_DOWN");
  await expectText("Retry");
  Dispatch("NETWORK_CONNECTION_UP");
  await expect.poll(getLevel).toBe("Medium");
});

test("a sensor's limits are only saved if the high limit is above the low limit", async () => {
  await open();
  await press("Menu");
  await press("Dashboard");
  await open("Harbor Warehouse");
  await expectText("Cold Storage");
  const giValue = { sensor_id: 1, label: "Freezer", sensor_high_limit: 20, sensor_low_limit: 20 };
  visit("/app/devices/thermostat-alerts/othertemperature", "Cold Storage", { giValue });
  await check("Freezer Alert Enabled");
  await press("Apply");
  await expectText("High and low limit cannot be same");
  await tap(page.getByRole("button", { name: "up" }).last());
  await press("Apply");
  await expectText("Higher limit must be greater than lower limit");
  for (const _step of [1, 2]) await tap(page.getByRole("button", { name: "down" }).last());
  await press("Apply");
  await expectText("Alerts saved successfully.");
  const limits = { notified_for_alert: true, sensor_high_limit: 20, sensor_low_limit: 19 };
  expect(getField(16, "generic_input_sensors")).toMatchObject([limits]);
});
