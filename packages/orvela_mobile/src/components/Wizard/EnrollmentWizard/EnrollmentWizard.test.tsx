import { buildSettings } from "orvela_mobile/build_settings";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { speedUpTimers } from "orvela_mobile/testing/accessPoints";
import { expectText, field, press, route } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { afterEach, expect, onTestFinished, test } from "vitest";

const { server, open } = startSignedInApp();
const { edition } = buildSettings;
afterEach(() => {
  buildSettings.edition = edition;
});

const name = field("Name");
const takePosts = () =>
  server.requests.splice(0).flatMap(({ method, path, body }) => (method === "POST" ? [{ path, body }] : []));

test("a thermostat can be enrolled after a refused, a cancelled and a timed-out attempt", async () => {
  await open();
  await press("Menu");
  await press("Enroll New Device");
  await name.fill("Lost");
  server.misbehave("POST", { error: 200, message: "No more codes today." }, 1);
  await press("Get Code");
  await expectText("No more codes today.");
  takePosts();
  await press("Get Code");
  await expectText("Enter 48213");
  await expectText("9:5");
  expect(Store.currentlyPollingEnrollmentStatus).toBe(true);
  await press("Cancel");
  await expect.poll(route).toBe("/app/devices/add/enroll-device");
  expect(Store.currentlyPollingEnrollmentStatus).toBe(false);
  await expect.poll(() => server.account.enrollments.size).toBe(0);

  server.work.duration = 1;
  await press("Get Code");
  await expectText("Request timed out.");
  await expect.poll(route).toBe("/app/devices/add/enroll-device");
  expect(takePosts()).toMatchObject([
    { path: "/mobile/houses/1/enrollments", body: { name: "Lost" } },
    { path: "/mobile/enrollments/48213/cancel", body: {} },
    { path: "/mobile/houses/1/enrollments", body: { name: "Lost" } },
    { path: "/mobile/enrollments/48213/cancel", body: {} },
  ]);

  await name.fill("Lounge");
  await press("Get Code");
  await expectText("Successfully enrolled Thermostat.");
  await expect.poll(route).toBe("/app/home");
  await expectText("Lounge");
  expect(history.index).toBe(0);
  expect(takePosts().map(({ path }) => path)).toEqual(["/mobile/houses/1/enrollments"]);
});

test("the enrolment is cancelled if its code arrives after the user has left", async () => {
  await open();
  clearHistoryAndPush("/app/devices/add");
  const answer = server.misbehave("POST /mobile/houses/1/enrollments", "held");
  await press("Get Code");
  await expect.poll(() => Store.spinnerShown).toBe(true);
  clearHistoryAndPush("/app/home");
  takePosts();
  answer();
  await expect.poll(takePosts).toEqual([{ path: "/mobile/enrollments/48213/cancel", body: {} }]);
  expect(route()).toBe("/app/home");
});

test("an enrolment without a time limit shows no countdown", async () => {
  await open();
  clearHistoryAndPush("/app/devices/add");
  const reply = { instructions_html: "Press the button", initial_timeout: null, polling_path: "/waiting" };
  server.misbehave("POST /mobile/houses/1/enrollments", { body: JSON.stringify(reply) });
  server.misbehave("/waiting", { body: "{}" });
  await press("Get Code");
  await expectText("Press the button");
  expect(document.body.textContent).not.toContain("0:00");
});

test("an expired code leads back to the form, even if the server doesn't know the code", async () => {
  await open();
  clearHistoryAndPush("/app/devices/add");
  const reply = { instructions_html: "Enter 48213", initial_timeout: 3, polling_path: "/forgotten" };
  server.misbehave("POST /mobile/houses/1/enrollments", { body: JSON.stringify(reply) });
  server.misbehave("/forgotten", { error: 404 });
  onTestFinished(speedUpTimers());
  await press("Get Code");
  await expectText("0:02");
  await expectText("Request timed out.");
  await expect.poll(route).toBe("/app/devices/add/enroll-device");
});

test("in the residential edition, the user first chooses the kind of device", async () => {
  buildSettings.edition = "residential";
  await open();
  clearHistoryAndPush("/app/devices/add");
  await expectText("Which device do you want to connect?");
  await press("Thermostat");
  await expectText("Enroll Thermostat");
  await press("Back");
  await expect.poll(route).toBe("/app/devices/add");
});

test("the wizard continues after a lost connection, and while the server doesn't know the code yet", async () => {
  await open();
  clearHistoryAndPush("/app/devices/add");
  await name.fill("Attic");
  setValueAtPath("isNetworkConnected", false);
  await expectText("Service Unavailable");
  server.misbehave("GET /mobile/houses/1/devices/new", "drop");
  setValueAtPath("isNetworkConnected", true);
  await expect.element(name).toHaveValue("Attic");

  server.work.duration = 1;
  server.misbehave(/GET .*\/enrollments\/\d+$/, { error: 404 }, 30);
  onTestFinished(speedUpTimers());
  await press("Get Code");
  await expectText("Successfully enrolled Thermostat.");
});
