import { findFeature } from "local_server/devices/device";
import { activeScheduleOf } from "local_server/devices/schedule";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { button, expectText, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { afterEach, beforeEach, expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";

const { server, open } = startSignedInApp();
beforeEach(() => {
  server.work.duration = 0;
});
afterEach(() => LocalSettings.setLocale("en_us"));

const monday = () => page.getByRole("slider", { name: /^(Monday, Occupied|Lundi, Occupé)$/ });
const expectMonday = (time: string) => expect.element(monday()).toHaveAttribute("aria-valuetext", time);

/** Returns when Monday's occupied period starts in the schedule on the server. */
const getOpening = (thermostat: number) => server.findDevice(thermostat).schedule?.days[0].periods[1].time;

async function openSchedule() {
  await open("Sales Floor");
  await press("Schedules");
  await expectMonday("7:30 AM");
}

/** Moves the start of Monday's occupied period to a later time with the keyboard. */
async function openLater(steps = 1) {
  monday().element().focus();
  for (let step = 0; step < steps; step += 1) await userEvent.keyboard("{ArrowRight}");
}

async function saveAs(name: string) {
  await press("Save As");
  await userEvent.fill(page.getByRole("textbox"), name);
  await press("Save");
}

test("a schedule can be saved under a name, replaced, loaded and deleted", async () => {
  await openSchedule();
  await openLater();
  await press("Save As");
  await userEvent.fill(page.getByRole("textbox"), "Summer");
  (button("Save").element() as HTMLElement).focus();
  // Presses Enter twice, to test that the schedule is only saved once.
  await userEvent.keyboard("{Enter}{Enter}");
  await expectText("Saved current schedule as Summer");
  expect(server.account.schedules).toHaveLength(3);
  await openLater();
  await saveAs("Summer");
  await press("Yes");
  await expect.poll(() => server.account.schedules.at(-1)?.days[0].periods[1].time).toBe(480);
  await expect.element(page.getByRole("textbox")).not.toBeInTheDocument();

  await press("Load");
  await tap(page.getByText("Office Hours"));
  await press("Load");
  await expectText('Loaded "Office Hours"');
  await expectMonday("7:30 AM");
  expect(button("Undo").element()).toBeDisabled();

  await press("Load");
  await press("Delete: Summer");
  await press("Delete");
  await expect.element(button("Delete: Summer")).not.toBeInTheDocument();
  expect(server.account.schedules.map(({ name }) => name)).toEqual(["Office Hours", "Weekday Only"]);
});

test("loading a deleted schedule shows a message if the list still contains the schedule", async () => {
  await openSchedule();
  await press("Load");
  await press("Delete: Weekday Only");
  server.misbehave("GET /mobile/schedules", { error: 500, message: "Not now." }, 1);
  await press("Delete");
  await expectText("Not now.");
  await tap(page.getByText("Weekday Only"));
  await press("Load");
  await expectText("Couldn't load that schedule");
});

test("a changed schedule can be applied to one thermostat or to several", async () => {
  await openSchedule();
  await openLater();
  await press("Apply");
  await press("No");
  await expectText("Schedule saved.");
  // Presses the button by keyboard, since a toast covers it.
  (button("Schedules").element() as HTMLElement).focus();
  await pressKey("Enter");
  await expectMonday("7:45 AM");

  await openLater();
  await press("Apply");
  await press("Yes");
  await tap(page.getByRole("checkbox", { name: "Stock Room" }));
  await tap(page.getByRole("checkbox", { name: "Break Room" }));
  await press("Apply");
  await expectText("Schedules saved successfully.");
  expect([11, 12, 13, 14].map(getOpening)).toEqual([480, 480, 480, undefined]);
});

test.each([
  ["to save a schedule", "POST /mobile/schedules", () => saveAs("Summer")],
  ["to list the schedules", "GET /mobile/schedules", () => press("Load")],
  [
    "to apply a schedule",
    "set_active_schedule",
    async () => {
      await press("Apply");
      await press("No");
    },
  ],
])("if the server refuses %s, a message is shown and the changes are kept", async (_, request, act) => {
  await openSchedule();
  await openLater();
  server.misbehave(request, { error: 422, message: "The thermostat is locked." });
  await act();
  await expectText("The thermostat is locked.");
  expect(history.location.pathname).toBe("/app/devices/schedule");
  await expectMonday("7:45 AM");
  expect(button("Undo").element()).toBeEnabled();
});

test("the message about a lost answer disappears once the schedule has been applied", async () => {
  const lostChange = "No answer: it isn't known whether your change got through.";
  await openSchedule();
  await openLater();
  server.misbehave("set_active_schedule", { answer: "drop" }, 1);
  await press("Apply");
  await press("No");
  await expectText(lostChange);
  await press("Apply");
  await press("No");
  await expectText("Schedule saved.");
  await expect.element(page.getByText(lostChange)).not.toBeInTheDocument();
});

test("unsaved changes and Undo survive a lost connection, a change of language and a rotated phone", async () => {
  await openSchedule();
  await openLater(2);
  Dispatch("NETWORK_CONNECTION_DOWN");
  await expectText("Retry");
  Dispatch("NETWORK_CONNECTION_UP");
  await expectMonday("8:00 AM");
  LocalSettings.setLocale("fr_ca");
  await page.viewport(844, 390);
  await press("Défaire");
  await expectMonday("7:45 AM");
  await page.viewport(390, 844);
  await press("Défaire");
  await expectMonday("7:30 AM");
  // The French "Cancel" closes the page without a question, since there are no changes.
  await press("Annuler");
  await expect.poll(() => history.location.pathname).toBe("/app/devices/details");
});

test("unsaved changes survive the app lock, unless somebody else has changed the schedule meanwhile", async () => {
  const reopen = async () => {
    Dispatch("APP_REAUTHORIZE_FROM_RESUME");
    await expect.poll(() => history.location.pathname).toBe("/app/home");
    await open("Sales Floor");
    await press("Schedules");
  };
  await openSchedule();
  await openLater();
  await reopen();
  await expectMonday("7:45 AM");
  await expectText("Your changes are still here");

  activeScheduleOf(server.findDevice(11)).days[0].periods[1].time = 420;
  await reopen();
  await expectMonday("7:00 AM");
});

test("the menu asks before it discards unsaved changes, even while the connection is lost", async () => {
  await page.viewport(1280, 800);
  const question = /discard any changes/;
  await openSchedule();
  await openLater();
  await tap(page.getByText("Dashboard"));
  await expectText(question);
  await press("Cancel");
  await expectMonday("7:45 AM");

  Dispatch("NETWORK_CONNECTION_DOWN");
  await expectText("Retry");
  // Taps "Events", which the menu only contains while a building is open. This proves that the building is still
  // open.
  await tap(page.getByText("Events"));
  await expectText(question);
  await press("Discard");
  await expect.poll(() => history.location.pathname).toBe("/app/events");
  Dispatch("NETWORK_CONNECTION_UP");
  await page.viewport(390, 844);
});

test("a schedule is saved in the temperature scale in which it was loaded", async () => {
  const week = activeScheduleOf(server.findDevice(11));
  week.temperature_scale = "c";
  await openSchedule();
  await openLater();
  await press("Apply");
  await press("No");
  await expectText("Schedule saved.");
  expect(week.temperature_scale).toBe("c");
});

test.each([
  ["without the feature `vantor`", { name: "other" }],
  ["without a link for several thermostats", { actions: {} }],
])("the schedule of a thermostat %s is applied without a question", async (_, change) => {
  Object.assign(findFeature(server.findDevice(11), "vantor") ?? {}, change);
  await openSchedule();
  await openLater();
  await press("Apply");
  await expectText("Schedule saved.");
  expect(getOpening(11)).toBe(465);
});
