/** Tests enrolling devices through their own access points, in the residential edition. */
import { buildSettings } from "orvela_mobile/build_settings";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { PlatformInterface } from "orvela_mobile/platform";
import { placeThermostat, placeZephlin, speedUpTimers } from "orvela_mobile/testing/accessPoints";
import { button, expectText, field, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { afterEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();
const { edition } = buildSettings;
let stopHurry = () => {};
afterEach(() => {
  stopHurry();
  buildSettings.edition = edition;
});

const step = () => history.location.pathname.split("/").at(-1);

async function choose(kind: string) {
  buildSettings.edition = "residential";
  server.work.duration = 1;
  await open();
  clearHistoryAndPush("/app/devices/add");
  await press(kind);
  await expect.poll(step).toBe("StepEnrollmentOverview");
  stopHurry = speedUpTimers();
}

async function continueTo(name: string) {
  for (let count = 0; step() !== name && count < 50; count++) {
    const next = button("Continue");
    if (next.query()) await tap(next);
    else await expect.poll(() => next.query() || step() === name).toBeTruthy();
  }
}

test("a KV508 thermostat can be connected to a network and named, and then appears on the dashboard", async () => {
  const thermostat = placeThermostat({ networks: "1,-45,Guest,x,\n" });
  await choose("KV508 Thermostat");
  await continueTo("StepEnterUserKey");
  for (const character of "4C07A9E21F") await press(character);
  await continueTo("StepChooseWifiNetworkFor508ToConnectTo");
  await press("Guest");
  const name = field("Name");
  await name.fill("Nursery");
  await press("Submit");
  await expectText("Your thermostat is now enrolled in Orvela.");
  expect(thermostat.commands).toEqual([
    "handshake",
    "ORVELA:48213",
    "SSID:Guest",
    "PWD:",
    "DHCP:On",
    "SECURITY:OPEN",
    "RESTART:now",
  ]);
  expect(history.index).toBe(1);
  await press("Finish");
  await expectText("Nursery");
  expect(history.location.pathname).toBe("/app/home");
});

test("after a timeout, the enrolment of a Zephlin is cancelled and can be repeated with a new PIN", async () => {
  const zephlin = placeZephlin(["# 0 1 -45 AA:BB:CC:DD:EE:01 54 WPA2-AES AP 4 Home"]);
  await choose("Zephlin");
  const connect = async () => {
    await continueTo("StepChooseWifiNetworkForZephlinToConnectTo");
    await press("Home");
    await field("Password").fill("secret");
    await press("Connect");
  };
  const behave = server.misbehave("GET /mobile/enrollments", { body: "not yet" });
  const allowDimming = vi.spyOn(PlatformInterface, "allowScreenDimming");
  await connect();
  await expectText("Connecting Zephlin to WiFi and Orvela...");
  expect(allowDimming).toHaveBeenLastCalledWith(false);
  await expectText("Request timed out.");
  expect(allowDimming).toHaveBeenLastCalledWith(true);
  await expect.poll(() => server.account.enrollments.size).toBe(0);
  behave();
  server.account.enrollments.set("48213", { building: server.account.buildings[0], name: "Other" });
  await press("Continue");
  await expect.poll(step).toBe("StepEnrollmentOverview");
  await connect();
  await expectText("Your Zephlin is now enrolled in Orvela.");
  expect(zephlin.commands.filter((command) => command.startsWith("stream_write"))).toEqual([
    `stream_write 3 5 4 ${btoa("48213")}`,
    `stream_write 3 5 4 ${btoa("48214")}`,
  ]);
  await press("Finish");
  await expect.poll(() => history.location.pathname).toBe("/app/home");
});

test("a new device appears on the dashboard, even if the user leaves the last page with Back", async () => {
  placeZephlin(["# 0 1 -45 AA:BB:CC:DD:EE:01 54 Open AP 4 Home"]);
  await choose("Zephlin");
  await continueTo("StepChooseWifiNetworkForZephlinToConnectTo");
  await press("Home");
  await expectText("Your Zephlin is now enrolled in Orvela.");
  await pressKey("Escape");
  // Expects the new device within five seconds, which needs an extra request: the next poll may be 20 seconds away.
  await expect.element(page.getByText("Zephlin", { exact: true }), { timeout: 5000 }).toBeInTheDocument();
  expect(history.location.pathname).toBe("/app/home");
});

test("after an unrecoverable error, the wizard shows the reasons and can be closed", async () => {
  placeZephlin(["# 0 1 -45 AA:BB:CC:DD:EE:01 54 Open AP 4 Home"]);
  await choose("Zephlin");
  await continueTo("StepChooseWifiNetworkForZephlinToConnectTo");
  const options = { errors: ["No longer supported.", "Ask your dealer."], unrecoverable: true };
  server.misbehave("GET /mobile/enrollments", { body: JSON.stringify({ status: "error", options }) });
  await press("Home");
  await expectText("No longer supported.");
  await expectText("Ask your dealer.");
  await press("Close");
  await expect.poll(() => history.location.pathname).toBe("/app/home");
});
