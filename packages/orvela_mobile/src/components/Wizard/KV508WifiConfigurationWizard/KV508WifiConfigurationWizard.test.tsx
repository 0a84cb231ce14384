import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { PlatformInterface } from "orvela_mobile/platform";
import { placeThermostat, speedUpTimers } from "orvela_mobile/testing/accessPoints";
import { button, expectText, field, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { finger, pressKey } from "ov-components/testing/realInput";
import { afterTap, waitForPlace } from "ov-components/testing/tap";
import { afterEach, expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();
let stopHurry = () => {};
afterEach(() => stopHurry());

const route = () => history.location.pathname.split("/").at(-1);
const enterKey = async (key: string) => {
  for (const character of key) await press(character);
};

/** Opens the wizard and continues to the step in which the thermostat's key is entered. */
async function walkToKey() {
  await open("Workshop Thermostat", "Settings");
  await press("Reconfigure WiFi Connection...");
  await continueToKey();
}

async function continueToKey() {
  await expect.poll(route).toBe("StepConfigurationOverview");
  for (let count = 0; route() !== "StepEnterUserKey" && count < 20; count++) await press("Continue");
}

const networks = "1,-45,Orchard,x,WPA2\n2,-60,Guest,x,\n";

test("the user can correct a wrong key, and the thermostat connects to the chosen network", async () => {
  const thermostat = placeThermostat({ key: "4C07A9E21F", networks });
  const removeFile = vi.spyOn(PlatformInterface, "removeTemporaryFile");
  await walkToKey();
  stopHurry = speedUpTimers();
  await enterKey("4C07A9E210");
  await expectText("did not match the key");
  await press("Back");
  await enterKey("4C07A9E21F");
  await expectText("Your mobile device is now connected");
  await press("Continue");
  await press("Orchard");
  await field("Password").fill("pass word");
  await press("Connect");
  await expectText("Your thermostat is now connected to Orchard.");
  expect(thermostat.commands).toEqual([
    "handshake",
    "SSID:Orchard",
    "PWD:pass word",
    "DHCP:On",
    "SECURITY:WPA",
    "RESTART:now",
  ]);
  expect(removeFile).not.toHaveBeenCalled();
  await press("Finish");
  await expect.poll(() => history.location.pathname).toBe("/app/devices/settings");
  await expect.poll(() => removeFile.mock.calls.length).toBe(9);
});

test("the app checks 90 times whether the thermostat has reconnected, and starting over scans for networks again", async () => {
  const thermostat = placeThermostat({ networks });
  await walkToKey();
  stopHurry = speedUpTimers();
  await enterKey("4C07A9E21F");
  await press("Continue");
  server.misbehave("get_last_update_time", {
    body: '{"result":{"last_update_time":"2020-01-01T00:00:00Z"}}',
  });
  await press("Guest");
  await expectText("did not reconnect");
  expect(server.requests.filter(({ path }) => path.includes("get_last_update_time"))).toHaveLength(90);
  await press("Start Over");
  await expect.poll(() => Store.kv508WifiConfiguration.networks).toBeNull();

  thermostat.networks = "1,-45,New One,x,\n";
  await continueToKey();
  await enterKey("4C07A9E21F");
  await press("Continue");
  await expectText("New One");
});

test("the wizard opens even if one of its videos doesn't load", async () => {
  placeThermostat();
  await open("Workshop Thermostat", "Settings");
  const send = window.fetch;
  const isClip = (url: unknown) => String(url).includes("open_menu");
  vi.spyOn(window, "fetch").mockImplementation((url, options) =>
    isClip(url) ? new Promise(() => {}) : send(url, options),
  );
  stopHurry = speedUpTimers();
  await press("Reconfigure WiFi Connection...");
  await expect.poll(route).toBe("StepConfigurationOverview");
});

test("a double tap on Continue doesn't skip a step", async () => {
  placeThermostat();
  await open("Workshop Thermostat", "Settings");
  await press("Reconfigure WiFi Connection...");
  await expect.poll(route).toBe("StepConfigurationOverview");
  const place = await waitForPlace(button("Continue"));
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => {
    // Ends the protection against double taps, which would otherwise block taps of the next test.
    vi.runOnlyPendingTimers();
    vi.useRealTimers();
  });
  for (let count = 0; count < 2; count++) await finger.tap(place).then(afterTap);
  expect(route()).toBe("StepPressMenuButtonOn508");
});

test("the user can't leave while the key is being verified, and a late answer doesn't close the app lock", async () => {
  placeThermostat();
  await walkToKey();
  let answer = (_: { code: number; body: string }) => {};
  const answering = new Promise<{ code: number; body: string }>((resolve) => {
    answer = resolve;
  });
  vi.mocked(PlatformInterface.nativeHTTPRequest).mockReturnValue(answering);
  await enterKey("4C07A9E21F");
  await expectText("Verifying connection key...");
  await pressKey("Escape");
  await page.viewport(1280, 800);
  await expectText("Dashboard");
  const menuItem = page.getByText("Dashboard", { exact: true }).element().getBoundingClientRect();
  await finger.tap(menuItem).then(afterTap);
  expect(route()).toBe("SpinnerVerifyUserKey");
  clearHistoryAndPush("/pin-entry/validate");
  answer({ code: 200, body: "VALID" });
  await expect.element(page.getByText("Verifying connection key...")).not.toBeInTheDocument();
  expect(history.location.pathname).toBe("/pin-entry/validate");
});
