import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { centerOf, finger, pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { beforeEach, expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";

const { server, open } = startSignedInApp();
beforeEach(() => {
  server.work.duration = 0;
});

const systemMode = () => find('[data-component-section="thermostat-mode"]');
const getFeature = (id: number, name: string) =>
  server.findDevice(id).features.find((feature) => feature.name === name)?.fields ?? {};
const sentModes = () =>
  server.requests.filter(({ path }) => path.endsWith("/update_thermostat_mode")).map(({ body }) => body);

/** Waits until the page shows this mode of the thermostat. */
const expectMode = (mode: string) => expect.poll(() => systemMode()?.dataset.currentValue).toBe(mode);

async function chooseMode(mode: string) {
  await tap(systemMode);
  await press(mode);
  await expect.element(page.getByText("Apply mode to additional thermostats?")).toBeVisible();
}

test("a new mode is sent once, and the page then only shows the setpoint that the mode uses", async () => {
  await open("Sales Floor");
  await chooseMode("Heating");
  const finish = server.misbehave("/backstage/", { body: '{"status":"update"}' });
  await press("No");
  await expect.element(page.getByText("Changing System Mode to Heating").first()).toBeInTheDocument();
  finish();
  await expectMode("heat");
  // Counts the sliders for setpoints. The page must only show the setpoint that the mode uses.
  const countSliders = () => document.querySelectorAll('[data-component-name="PrecisionSlider"]').length;
  await expect.poll(countSliders).toBe(1);
  expect(sentModes()).toEqual([{ value: "HEAT", ids: null }]);
});

test("a new mode can be applied to other thermostats too", async () => {
  await open("Sales Floor");
  await chooseMode("Cooling");
  await press("Yes");
  await tap(page.getByRole("checkbox", { name: "Stock Room" }));
  await press("Apply");
  await expectMode("cool");
  expect(sentModes()).toEqual([{ value: "COOL", ids: ["MarlekKl608c-11", "MarlekKl608c-12"] }]);
  expect(getFeature(12, "thermostat_mode").value).toBe("COOL");

  // Lists the requests, to check that the session isn't loaded while the mode is being changed. The session would then
  // still contain the old mode.
  const getPaths = () => server.requests.map(({ path }) => path);
  const countReads = () => getPaths().filter((path) => path === "/mobile/session").length;
  await expect.poll(countReads).toBe(2);
  const end = getPaths()
    .map((path) => path.startsWith("/mobile/backstage"))
    .lastIndexOf(true);
  expect(getPaths().lastIndexOf("/mobile/session")).toBeGreaterThan(end);
});

test("a refused mode shows a message and is reset", async () => {
  await open("Sales Floor");
  server.misbehave("update_thermostat_mode", { error: 422, message: "The thermostat is locked." });
  await chooseMode("Off");
  await press("No");
  await expect.element(page.getByText("The thermostat is locked.").first()).toBeInTheDocument();
  await expect.poll(() => systemMode()?.textContent).toContain("Auto");
  await expect.poll(() => find('[data-component-name="SpinnerOverlay"]')).toBeUndefined();
});

test("the remaining occupied time can be restarted and ended", async () => {
  Object.assign(getFeature(11, "vantor_occupancy_mode"), {
    setpoints_override: { occupancy_override_mode: 1 },
    occupancy_override: {
      occupancy_override_enabled: 1,
      occupancy_override_start_time: "13:05:30",
      occupancy_override_time: 2,
      current_time: "14:20:00",
    },
  });
  await open("Sales Floor");
  await expect.element(page.getByText("00: 45", { exact: true })).toBeVisible();
  const answer = server.misbehave("set_occupancy_override", "held");
  const place = centerOf(page.getByRole("button", { name: "Restart the time" }).element());
  await press("Restart the time");
  // Taps a second time before the server replies.
  await finger.tap(place);
  answer();
  await expect.element(page.getByText("02: 00", { exact: true })).toBeVisible();
  await press("End now");
  await expect.element(page.getByText("Unoccupied", { exact: true })).toBeVisible();
  expect(page.getByText("Occupied Time Remaining").query()).toBeNull();
  const commands = server.requests.filter(({ path }) => path.endsWith("/set_occupancy_override"));
  expect(commands.map(({ body }) => body)).toEqual([{ value: "reset" }, { value: "cancel" }]);
});

test("Escape discards a new name without leaving the page, and Enter saves it", async () => {
  await open("Sales Floor");
  const title = () => find('[data-component-name="EditableText"]');
  const typeName = async () => {
    await tap('[data-component-section="tap-to-edit"]');
    await userEvent.fill(title()?.querySelector("input") as Element, "Shop");
  };
  await typeName();
  await pressKey("Escape");
  await expect.poll(() => title()?.textContent).toBe("Sales Floor");
  await typeName();
  await pressKey("Enter");
  await expect.poll(() => title()?.textContent).toBe("Shop");
  const sentNames = () => server.requests.filter(({ method }) => method === "PUT").map(({ body }) => body);
  await expect.poll(sentNames).toContainEqual({ name: "Shop" });
  expect(server.findDevice(11).name).toBe("Shop");
});

test.each([
  ["the building", "Front Door"],
  ["only the device", "Garden Sprinkler"],
])("a message replaces the page of a removed device when %s is polled", async (_, name) => {
  await open(name);
  await expect.poll(() => document.querySelector("main")?.dataset.pageFullyLoaded).toBe("true");
  const [building] = server.account.buildings;
  building.devices = building.devices.filter((device) => device.name !== name);
  Dispatch("LOCATION_POLL_TIMER");
  await expect.element(page.getByText("This device has been removed.")).toBeVisible();
  await press("Back");
  await expect.element(page.getByText("Sales Floor")).toBeVisible();
});

test("if the building of a device was deleted, a message says so, and Back opens the remaining building", async () => {
  await open("Sales Floor");
  server.account.buildings.shift();
  Dispatch("LOCATION_POLL_TIMER");
  await expect.element(page.getByText("This device has been removed.")).toBeVisible();
  await press("Back");
  await expect.element(page.getByText("Cold Storage")).toBeVisible();
});

test("a message is shown until the thermostat is connected again", async () => {
  await open("Offices", "Back Office");
  const notice = page.getByText("The thermostat is not currently connected.");
  await expect.element(notice).toBeVisible();
  expect(systemMode()).toBeUndefined();
  getFeature(15, "connection").is_connected = true;
  Dispatch("LOCATION_POLL_TIMER");
  await expect.element(notice).not.toBeInTheDocument();
});

test("the state of a thermostat that can't be fetched after a change is shown as Unknown", async () => {
  await open("Sales Floor");
  server.misbehave("GET /mobile/devices/11", { error: 503 });
  await chooseMode("Heating");
  await press("No");
  await expect.element(page.getByText("Unknown", { exact: true })).toBeVisible();
});

test("toasts don't cover the toolbar, even if the previous page has shown them", async () => {
  await open();
  const message = "The thermostat in the lobby could not be reached again.";
  Dispatch("SHOW_TOAST", message);
  await expect.element(page.getByRole("button", { name: "Dismiss" })).toBeVisible();
  await open("Sales Floor");
  const getEdges = () => [
    find('[data-component-name="ToastMsg"]')?.getBoundingClientRect().bottom ?? Number.NaN,
    find('[data-component-name="ToolbarItem"]')?.getBoundingClientRect().top ?? Number.NaN,
  ];
  await expect.poll(() => getEdges()[0] < getEdges()[1]).toBe(true);
});
