/** Tests the settings pages of a thermostat. */
import { removeDevice } from "local_server/account";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Store } from "orvela_mobile/flux_like/store";
import { speedUpTimers } from "orvela_mobile/testing/accessPoints";
import { expectText, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { centerOf, finger, pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();
beforeEach(() => {
  server.work.duration = 0;
});

const ALL_THERMOSTATS = [11, 12, 13, 14, 15, 16, 17];

const tapText = (text: string) => tap(page.getByText(text, { exact: true }).last());
const expectButton = (name: string) => expect.element(page.getByRole("button", { name })).toBeVisible();
const getPageName = () => find("main")?.dataset.componentPropName;
/** Waits until there is no spinner and polling isn't paused. */
const expectFree = () =>
  expect.poll(() => [Store.spinnerShown, Store.locationPolling.disableStack]).toEqual([false, 0]);

const listSent = (part: string) =>
  server.requests.filter(({ path }) => path.includes(part)).map(({ body }) => body);
const getSetting = (id: number, type: string) =>
  server.findDevice(id).settings?.find((setting) => setting.type === type)?.value;
const getPresets = (id: number) =>
  Object.values(
    server.findDevice(id).features.find(({ name }) => name === "vantor")?.fields.occupancy_setpoints ?? {},
  );

async function choose(setting: string, option: string) {
  await tapText(setting);
  await tapText(option);
}

test("a setting that is applied to three thermostats changes only these three", async () => {
  await open("Sales Floor", "Settings");
  await choose("Fan Mode", "On");
  await expectText("Apply fan mode to additional thermostats?");
  await press("Yes");
  await tap(page.getByRole("checkbox", { name: "Stock Room" }));
  await tap(page.getByRole("checkbox", { name: "Dispatch" }));
  await press("Apply");
  const listThoseThatRun = () => ALL_THERMOSTATS.filter((id) => getSetting(id, "fan_mode") === "on");
  await expect.poll(listThoseThatRun).toEqual([11, 12, 17]);
  await expectButton("Fan Mode: On");
  await expectFree();
});

test("a switch moves back if the user cancels the choice of thermostats", async () => {
  await open("Sales Floor", "Settings");
  const toggle = page.getByRole("checkbox", { name: "Scheduling" });
  await expect.element(toggle).toBeChecked();
  const start = centerOf(toggle.element());
  await finger.down(start);
  for (const left of [20, 60]) await finger.move({ x: start.x - left, y: start.y });
  await finger.up();
  await press("Yes");
  await expectText("Apply");
  expect(centerOf(toggle.element()).x).toBeLessThan(start.x);
  await pressKey("Escape");
  // The timeout is shorter than the 20 seconds until the next poll, which would also move the toggle back.
  await expect.poll(() => centerOf(toggle.element()), { timeout: 5000 }).toEqual(start);
  expect(getSetting(11, "scheduling_enabled")).toBe(true);
});

test("settings of every kind can be changed, and choosing the current occupancy sends nothing", async () => {
  await open("Break Room", "Settings");
  // Chooses the option for the thermostat's current state, which has no effect.
  await choose("Occupancy", "Unoccupied");
  await choose("Occupancy", "Timed Override");
  await expectButton("Occupancy: Occupied Timed Override");
  await choose("Temperature Scale", "C");
  await expectButton("Temperature Scale: C");
  await tapText("Emergency Heat");
  await tapText("OK");
  await press("No");
  await expect.element(page.getByRole("checkbox", { name: "Emergency Heat" })).toBeChecked();
  expect(listSent("/settings/")).toEqual([
    { value: "time", ids: null },
    { value: "c", ids: null },
    { value: "true", ids: null },
  ]);
});

test.each([
  ["refused", { error: 422, message: "The thermostat is locked." }, "The thermostat is locked."],
  ["lost", "drop", "No answer: it isn't known whether your change got through."],
] as const)("a change that is %s shows a message and is reset", async (_, misbehaviour, told) => {
  await open("Sales Floor", "Settings");
  server.misbehave("/settings/scale", misbehaviour);
  await choose("Temperature Scale", "C");
  await expectText(told);
  await expectButton("Temperature Scale: F");
  await expectFree();
  expect(ErrorReporter.reports).toEqual([]);
});

test("changed setpoints are applied to the chosen thermostats, and the other setpoints stay the same", async () => {
  await open("Sales Floor", "Setpoints");
  const raiseHeat = page.getByRole("button", { name: "up" }).first();
  // Raises the heating setpoint from 70 to 73 °F. This also raises the cooling setpoint, from 75 to 76 °F.
  for (let step = 0; step < 3; step++) await tap(raiseHeat);
  await press("Apply");
  await press("Yes");
  await tap(page.getByRole("checkbox", { name: "Stock Room" }));
  await press("Apply");
  await expectText("Setpoints saved successfully.");
  await expect.poll(getPageName).toBe("VantorDeviceDetailsPage");
  expect([11, 12, 13].map(getPresets)).toEqual([
    [73, 76, 60, 85],
    [73, 76, 60, 85],
    [70, 75, 60, 85],
  ]);
  await expectFree();
});

test("a thermostat without occupancy setpoints shows none, and a first one can be set", async () => {
  const vantor = server.findDevice(11).features.find(({ name }) => name === "vantor");
  Object.assign(vantor?.fields ?? {}, { occupancy_setpoints: {} });
  await open("Sales Floor", "Setpoints");
  const shown = () =>
    [...document.querySelectorAll("[data-component-name=VantorNumericUpDownPicker]")].map(
      ({ textContent }) => textContent.split(":")[1],
    );
  await expect.poll(shown).toEqual(["--°", "--°", "--°", "--°"]);
  await tap(page.getByRole("button", { name: "up" }).first());
  await expect.poll(shown).toEqual(["73°", "--°", "--°", "--°"]);
  await press("Apply");
  await press("No");
  await expectText("Setpoints saved successfully.");
  expect(getPresets(11)).toEqual([73]);
});

test("refused setpoints stay on the page and can be applied again", async () => {
  await open("Sales Floor", "Setpoints");
  server.misbehave("set_occupancy_setpoints", { error: 422, message: "The thermostat is locked." }, 1);
  await tap(page.getByRole("button", { name: "up" }).last());
  await press("Apply");
  await press("No");
  await expectText("The thermostat is locked.");
  await expectText("Unexpected Error");
  await press("Apply");
  await press("No");
  await expect.poll(getPageName).toBe("VantorDeviceDetailsPage");
  expect(getPresets(11)).toEqual([70, 75, 60, 86]);
});

test("requested technical data are shown, even if the user has left and reopened the page meanwhile", async () => {
  await open("Sales Floor", "Settings", "Advanced");
  const finish = server.misbehave("/backstage/", { body: '{"status":"update"}' });
  await tapText("Measure");
  await press("Back");
  await tapText("Advanced");
  // This tap has no effect, since the app is still waiting for the measurement that was requested before.
  await tapText("Equipment Test");
  finish();
  await expectText("-61 dB");
  await expectText("Last Updated");

  await tapText("Equipment Test");
  await press("OK");
  await expectText("All stages work.");
  await press("OK");
  server.misbehave("measure_signal", { error: 500 });
  await tapText("Signal");
  await expectText("error - ");
  await press("OK");
  await expectText("Measure");
  expect(listSent("/advanced_info/")).toHaveLength(3);
});

test.each([
  ["", () => {}],
  [" even if the answer is lost", () => server.misbehave("/unenroll/", { answer: "drop" })],
  [" if another phone has already removed it", () => removeDevice(server.account, server.findDevice(11))],
])("a removed thermostat disappears%s, but stays if the server refuses", async (_, meddle) => {
  await open("Sales Floor", "Settings");
  server.misbehave("/unenroll/", { error: 422, message: "The thermostat is busy." }, 1);
  const remove = async () => {
    await tapText("Remove Sales Floor from Vantor");
    await press("OK");
  };
  await remove();
  await expectText("The thermostat is busy.");
  await expectFree();
  meddle();
  await remove();
  await expectText("Stock Room");
  expect(page.getByText("Sales Floor").query()).toBeNull();
  await expectFree();
});

test("the spinner disappears after a refused removal, even if the server doesn't answer any more", async () => {
  await open("Sales Floor", "Settings");
  server.misbehave("GET /mobile/devices/11", "never");
  server.misbehave("/unenroll/", { error: 422, message: "The thermostat is busy." });
  onTestFinished(speedUpTimers(10_000));
  await tapText("Remove Sales Floor from Vantor");
  await press("OK");
  await expectText("The thermostat is busy.");
  await expectFree();
});

test("Back cancels the loading of the history, and opening it again shows the chart and the table", async () => {
  server.misbehave("/get_runtime_history", "never", 1);
  await open("Sales Floor", "History");
  await expectText("Loading daily runtime history...");
  await press("Back");
  await tapText("History");
  await expect.poll(() => find(".highcharts-root")).toBeDefined();
  const rows = [...document.querySelectorAll("[data-component-name=runtimeHistoryTable] tr")];
  expect(rows.map((row) => row.textContent)).toContain("Avg Indoor Temp.71.270.872.472.472.972.772.1");
  expect(rows.at(-1)?.textContent).toBe("Vent");
});

test("Retry loads a history that could not be loaded", async () => {
  server.misbehave("/get_runtime_history", { error: 500 }, 1);
  await open("Sales Floor", "History");
  await press("Retry");
  await expect.poll(() => find(".highcharts-root")).toBeDefined();
});

test("the table of a history is shown even if the chart can't be rendered", async () => {
  const chart = { series: [{ type: "carpet", data: [1, 2] }] };
  const table = { headings: [null, "Tue"], series: [null, { name: "Outdoor", data: [70, {}] }] };
  server.misbehave("/get_runtime_history", {
    body: JSON.stringify({ success: true, result: { chart, table } }),
  });
  await open("Sales Floor", "History");
  await expect
    .poll(() => find("[data-component-name=runtimeHistoryTable]")?.textContent)
    .toBe("TueOutdoor70");
  expect(find(".highcharts-root")).toBeUndefined();
  // Forgets the error that React has logged, since the test has caused this error on purpose.
  vi.mocked(console.error).mockClear();
});
