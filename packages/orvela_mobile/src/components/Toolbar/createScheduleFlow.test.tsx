import { expectText, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();
const expectEditor = () =>
  expect.element(page.getByRole("slider", { name: "Monday, Occupied" })).toBeVisible();
const findFeature = (name: string) =>
  server.findDevice(11).features.find((feature) => feature.name === name)?.fields ?? {};

test("the schedule of a disconnected thermostat isn't requested, and a message is shown", async () => {
  findFeature("connection").is_connected = false;
  await open("Sales Floor");
  await press("Schedules");
  await expectText("The thermostat is not currently connected.");
  expect(server.requests.filter(({ path }) => path.includes("schedule"))).toEqual([]);
});

test("if scheduling is disabled on a thermostat, the user can enable it and edit the schedule", async () => {
  findFeature("schedule").enabled = false;
  await open("Sales Floor");
  await press("Schedules");
  await expectText("Scheduling is disabled on this thermostat. Enable scheduling?");
  await press("OK");
  await expectText("Scheduling enabled.");
  await expectEditor();
});

test("if a thermostat's schedule can't be loaded, the user can choose a saved one", async () => {
  await open("Sales Floor");
  server.misbehave("get_active_schedule", { error: 500 });
  await press("Schedules");
  await expectText("Do you want to choose a saved schedule?");
  await press("OK");
  await tap(page.getByText("Weekday Only"));
  await press("Load");
  await expectEditor();
  expect(page.getByRole("slider", { name: "Sunday" }).elements()).toEqual([]);
});

test.each([
  ["Schedules", "get_active_schedule"],
  ["History", "get_runtime_history"],
])("%s: a lost request is reported as a network error, not as a lost change", async (item, action) => {
  await open("Sales Floor");
  server.misbehave(action, "drop", 1);
  await press(item);
  await expectText("A network error has occurred.");
  expect(page.getByText("your change").elements()).toEqual([]);
});
