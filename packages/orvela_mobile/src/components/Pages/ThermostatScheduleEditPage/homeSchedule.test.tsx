/** Editing the schedule of a residential thermostat. */
import { createHome } from "local_server/areas/buildings";
import { findFeature } from "local_server/devices/device";
import { activeScheduleOf } from "local_server/devices/schedule";
import { buildSettings } from "orvela_mobile/build_settings";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { button, expectText, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { BackButtonListener } from "ov-components/BackButtonResponder";
import { find } from "ov-components/testing/find";
import { tap } from "ov-components/testing/tap";
import { sleep } from "ov-components/utils/sleep";
import { afterEach, beforeEach, expect, onTestFinished, test } from "vitest";
import { page, userEvent } from "vitest/browser";

const { server, open } = startSignedInApp();
beforeEach(() => {
  buildSettings.edition = "residential";
  server.work.duration = 0;
  server.account.buildings = [createHome()];
});
afterEach(() => {
  buildSettings.edition = "commercial";
});

const editor = () => find('[data-component-name="EditPeriod"]');

const shownStep = (label: string) => () =>
  find('[data-component-section="page-wrapper"]:not([inert]) button', label);

async function openPeriod(name: string) {
  const period = page.getByRole("button", { name }).first();
  await expect.element(period).toBeInTheDocument();
  period.element().scrollIntoView({ block: "center", inline: "center" });
  await tap(period);
}

async function rename(name: string) {
  await tap('[data-component-section="period-name"] [role="button"]');
  await userEvent.fill(page.getByRole("textbox"), name);
}

test("the tutorial opens at the first visit, and again with a tap on the title", async () => {
  await open("Hallway");
  await press("Schedules");
  const playingClips = () =>
    [...document.querySelectorAll("video")]
      .map((video, step) => !video.paused && step)
      .filter(Number.isInteger);
  await expect.poll(playingClips).toEqual([0]);
  await press("Page 3");
  await expect.poll(playingClips).toEqual([2]);
  BackButtonListener.getSingleton()?.processBackButtonPress();
  for (let step = 3; step < 5; step += 1) await tap(shownStep("Next"));
  await tap(shownStep("Done"));
  await expect.poll(() => document.querySelector("video")).toBeNull();
  expect(LocalSettings.getHasSeenThermostatSchedulingInstructions()).toBe(true);
  expect(history.location.pathname).toBe("/app/devices/schedule");

  await press("Active Schedule");
  await tap(shownStep("Skip Intro"));
  await expect.poll(() => document.querySelector("video")).toBeNull();
});

test("a period can get a new name and new setpoints on the chosen days", async () => {
  LocalSettings.setHasSeenThermostatSchedulingInstructions(true);
  await open("Hallway");
  await press("Schedules");
  // Opens the period that began on Friday night and ends on Saturday morning.
  await openPeriod("Saturday, Sleep");
  await expect.poll(() => editor()?.textContent).toContain("10:00 PM - 8:00 AM");
  await press("Cancel");

  await openPeriod("Monday, Wake");
  await expect.poll(() => editor()?.textContent).toContain("6:00 AM - 8:30 AM");
  expect(button("Saturday").element()).toBeDisabled();
  await rename("Frühstück");
  // Tries to apply the period's new name. Umlauts aren't allowed, so the period must keep its old name.
  await press("Apply");
  await press("OK");
  expect(editor()?.textContent).toContain("Wake");

  await rename("Up");
  await press("Friday");
  await press("up");
  await press("Apply");
  await expect.poll(editor).toBeUndefined();
  await press("Apply");
  await expect.element(page.getByText("Schedule saved.").last()).toBeVisible();
  const week = server.findDevice(91).schedule?.days.map(({ periods }) => periods[0]);
  expect(week?.slice(3, 5)).toEqual([
    { name: "Up", time: 360, value: { heat: 69, cool: 76 } },
    { name: "Wake", time: 360, value: { heat: 68, cool: 76 } },
  ]);
});

test.each([
  {
    trouble: "a lost network",
    async meet() {
      Dispatch("NETWORK_CONNECTION_DOWN");
      await expect.poll(editor).toBeUndefined();
      Dispatch("NETWORK_CONNECTION_UP");
    },
  },
  {
    trouble: "the app lock",
    async meet() {
      Dispatch("APP_REAUTHORIZE_FROM_RESUME");
      await expect.poll(() => history.location.pathname).toBe("/app/home");
      expect(editor()).toBeUndefined();
      await open("Hallway");
      await press("Schedules");
      await expectText("Your changes are still here");
    },
  },
])("$trouble: the changes of an open period are kept", async ({ meet }) => {
  LocalSettings.setHasSeenThermostatSchedulingInstructions(true);
  await open("Hallway");
  await press("Schedules");
  await openPeriod("Monday, Wake");
  await press("up");
  await press("Friday");
  await meet();
  await press("Apply");
  await expect.element(button("Monday, Wake. Heat setpoint: 69°. Cool setpoint: 76°.")).toBeInTheDocument();
  await expect.element(button("Friday, Wake. Heat setpoint: 68°. Cool setpoint: 76°.")).toBeInTheDocument();
});

test("with large letters, the words on the buttons of an open period aren't broken", async () => {
  await page.viewport(320, 568);
  document.body.style.font = "32px sans-serif";
  onTestFinished(async () => {
    document.body.style.removeProperty("font");
    await page.viewport(390, 844);
  });
  LocalSettings.setHasSeenThermostatSchedulingInstructions(true);
  await open("Hallway");
  LocalSettings.setLocale("fr_ca");
  await press("Horaires");
  await openPeriod("Lundi, Wake");
  const apply = () => find('[data-component-name="EditPeriod"] button span', "Appliquer");
  await expect.poll(apply).toBeDefined();
  const word = document.createRange();
  word.selectNodeContents(apply() as Element);
  expect(word.getClientRects()).toHaveLength(1);
});

/** Changes the thermostat to °C, as another phone would. */
function changeToCelsius() {
  const thermostat = server.findDevice(91);
  Object.assign(findFeature(thermostat, "thermostat")?.fields ?? {}, {
    setpoint_increment: 0.5,
    setpoint_heat_min: 13,
    setpoint_cool_min: 16,
  });
  const week = activeScheduleOf(thermostat);
  week.temperature_scale = "c";
  week.days[0].periods[0].value = { heat: 20, cool: 24 };
}

test("a schedule is edited in °C if somebody has just changed the thermostat to °C", async () => {
  LocalSettings.setHasSeenThermostatSchedulingInstructions(true);
  await open("Hallway");
  changeToCelsius();
  await press("Schedules");
  await openPeriod("Monday, Wake. Heat setpoint: 20°.");
  await press("up");
  await press("Apply");
  await expect.element(button("Monday, Wake. Heat setpoint: 20.5°. Cool setpoint: 24°.")).toBeInTheDocument();
});

test("Back cancels the opening of a schedule while the thermostat is being fetched", async () => {
  await open("Hallway");
  changeToCelsius();
  const answer = server.misbehave("GET /mobile/devices/91", "held");
  await press("Schedules");
  await expect.poll(() => server.requests.at(-1)?.path).toBe("/mobile/devices/91");
  BackButtonListener.getSingleton()?.processBackButtonPress();
  answer();
  // Gives the page that was cancelled time to open.
  await sleep(300);
  expect([Store.spinnerShown, history.location.pathname]).toEqual([false, "/app/devices/details"]);
});

test("Back neither closes an open period nor discards what was entered for it", async () => {
  LocalSettings.setHasSeenThermostatSchedulingInstructions(true);
  await open("Hallway");
  await press("Schedules");
  await openPeriod("Monday, Wake");
  await press("up");
  BackButtonListener.getSingleton()?.processBackButtonPress();
  // Gives the period time to close.
  await sleep(300);
  expect(editor()?.textContent).toContain("69°");
  expect(history.location.pathname).toBe("/app/devices/schedule");
});

test("closing a period by the app lock shows no message about an invalid name", async () => {
  LocalSettings.setHasSeenThermostatSchedulingInstructions(true);
  await open("Hallway");
  await press("Schedules");
  await openPeriod("Monday, Wake");
  await rename("Été");
  Dispatch("APP_REAUTHORIZE_FROM_RESUME");
  await expect.poll(editor).toBeUndefined();
  // Gives a message time to appear.
  await sleep(300);
  expect(page.getByText("special characters").elements()).toEqual([]);
});

test("a period may lack setpoints, or have only one", async () => {
  LocalSettings.setHasSeenThermostatSchedulingInstructions(true);
  const getWake = (day: number) => server.findDevice(91).schedule?.days[day].periods[0] ?? {};
  Object.assign(getWake(0), { value: null });
  Object.assign(getWake(1), { value: { heat: null, cool: 76 } });
  await open("Hallway");
  await press("Schedules");
  await openPeriod("Monday, Wake");
  await expect.element(button("Tuesday")).toBeDisabled();
  await press("Cancel");

  await openPeriod("Tuesday, Wake. Cool setpoint: 76°.");
  await press("up");
  await press("Apply");
  await expect.poll(editor).toBeUndefined();
  expect(find('[data-component-name="Schedule"]')?.textContent).not.toMatch(/(?<!\d)°/);
  await press("Apply");
  await expect.element(page.getByText("Schedule saved.").last()).toBeVisible();
  expect(getWake(1)).toHaveProperty("value", { cool: 77 });
});
