import { type LocalServer, startLocalServer } from "local_server/server";
import { afterEach, beforeEach, expect, test } from "vitest";
import { type App, openApp, useBrowser } from "./support/openApp";

useBrowser();

let server: LocalServer;
beforeEach(async () => {
  server = await startLocalServer();
  server.work.duration = 300;
});
afterEach(() => server.close());

const systemMode = ({ page }: App) => page.locator('[data-component-section="thermostat-mode"]');

/** The mode that the thermostat is in, or will be once the server is done. */
const expectMode = (app: App, mode: string) =>
  expect.poll(() => systemMode(app).getAttribute("data-current-value")).toBe(mode);

async function chooseMode(app: App, mode: string) {
  await systemMode(app).tap();
  await app.page.locator('[data-component-prop-id="select-options"]').getByText(mode, { exact: true }).tap();
  await app.page.getByText("Apply mode to additional thermostats?").waitFor();
}

/** Until then the app takes nothing. */
const waitForSpinner = ({ page }: App) =>
  page.locator('[data-component-name="SpinnerOverlay"]').waitFor({ state: "detached" });

const press = ({ page }: App, name: string) => page.getByRole("button", { name, exact: true }).tap();

async function openThermostat(...names: string[]) {
  const app = await openApp({ server, signedIn: true });
  for (const name of names) await app.page.locator(".tile-title", { hasText: name }).tap();
  await app.page.locator('[data-component-name="ThermostatDetailsHeader"]').waitFor();
  return app;
}

const sentModes = () =>
  server.requests.filter(({ path }) => path.endsWith("/update_thermostat_mode")).map(({ body }) => body);

test("a new mode holds, and the page follows what the thermostat makes of it", async () => {
  const app = await openThermostat("Sales Floor");
  await chooseMode(app, "Heating");
  await press(app, "No");
  await app.page.getByText("Changing System Mode to Heating").waitFor();
  await expectMode(app, "heat");
  // Only the setpoint that the mode uses is left.
  await expect.poll(() => app.page.locator('[data-component-name="PrecisionSlider"]').count()).toBe(1);
  expect(sentModes()).toEqual([{ value: "HEAT", ids: null }]);
});

test("other thermostats take the mode as well", async () => {
  const app = await openThermostat("Sales Floor");
  await chooseMode(app, "Cooling");
  await press(app, "Yes");
  await app.page.getByRole("checkbox", { name: "Stock Room" }).tap();
  await press(app, "Apply");
  await expectMode(app, "cool");
  expect(sentModes()).toEqual([{ value: "COOL", ids: ["MarlekKl608c-11", "MarlekKl608c-12"] }]);

  await waitForSpinner(app);
  await app.page.keyboard.press("Escape");
  await app.page.getByText("Stock Room", { exact: true }).tap();
  await expectMode(app, "cool");
});

test("a refused mode is told and taken back", async () => {
  const app = await openThermostat("Sales Floor");
  server.misbehave("update_thermostat_mode", { error: 422, message: "The thermostat is locked." });
  await chooseMode(app, "Off");
  await press(app, "No");
  await app.page.getByText("The thermostat is locked.").first().waitFor();
  await expect.poll(() => systemMode(app).textContent()).toContain("Auto");
  await waitForSpinner(app);
});

test("the time that rooms stay occupied is started anew, or ended", async () => {
  const occupancy = server.findDevice(11).features.find(({ name }) => name === "vantor_occupancy_mode");
  Object.assign(occupancy?.fields ?? {}, {
    setpoints_override: { occupancy_override_mode: 1 },
    occupancy_override: {
      occupancy_override_enabled: 1,
      occupancy_override_start_time: "13:05:30",
      occupancy_override_time: 2,
      current_time: "14:20:00",
    },
  });
  const app = await openThermostat("Sales Floor");
  await app.page.getByText("00: 45", { exact: true }).waitFor();
  await press(app, "Restart the time");
  await app.page.getByText("02: 00", { exact: true }).waitFor();
  await press(app, "End now");
  await app.page.getByText("Unoccupied", { exact: true }).waitFor();
  expect(await app.page.getByText("Occupied Time Remaining").count()).toBe(0);
});

test("Escape gives a new name up and stays on the page", async () => {
  const { page } = await openThermostat("Sales Floor");
  const title = page.locator('[data-component-name="EditableText"]');
  const typeAndPress = async (key: string) => {
    await title.locator('[data-component-section="tap-to-edit"]').tap();
    await title.locator("input").fill("Shop");
    await title.locator("input").press(key);
  };
  await typeAndPress("Escape");
  await title.getByText("Sales Floor").waitFor();
  await typeAndPress("Enter");
  await title.getByText("Shop").waitFor();
  const sentNames = () =>
    server.requests.filter(({ method, path }) => method === "PUT" && path.includes("/devices/"));
  await expect.poll(() => sentNames().map(({ body }) => body)).toEqual([{ name: "Shop" }]);
});

test("a thermostat out of reach says so until it is back", async () => {
  const { page } = await openThermostat("Offices", "Back Office");
  const notice = page.getByText("The thermostat is not currently connected.");
  await notice.waitFor();
  const connection = server.findDevice(15).features.find(({ name }) => name === "connection");
  Object.assign(connection?.fields ?? {}, { is_connected: true });
  const countAfterPoll = async () => {
    await page.evaluate('Dispatch("LOCATION_POLL_TIMER")');
    return notice.count();
  };
  await expect.poll(countAfterPoll, { interval: 500 }).toBe(0);
});
