import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import { placeZephlin, speedUpTimers } from "orvela_mobile/testing/accessPoints";
import { button, expectText, field, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { afterEach, expect, test } from "vitest";

const { server, open } = startSignedInApp();
let stopHurry = () => {};
afterEach(() => stopHurry());

async function openWizard() {
  await open("Heat Pump", "Settings");
  await press("Reconfigure WiFi Connection...");
  stopHurry = speedUpTimers();
  await expectText("you will:");
  for (let count = 0; count < 4; count++) await press("Continue");
}

test("the user can try again if the Zephlin isn't found, and connect it to a hidden network", async () => {
  const zephlin = placeZephlin(["# 0 6 -60 AA:BB:CC:DD:EE:01 54 WPA2-AES AP 0 "]);
  zephlin.isReachable = false;
  await openWizard();
  await expectText("We were not able to connect to your Zephlin.");
  await press("Back");
  zephlin.isReachable = true;
  await press("Continue");
  await expectText("Your mobile device is now connected to your Zephlin.");
  await press("Continue");
  await press("Hidden network");
  await press("Back");
  await press("Other...");
  const connect = button("Connect");
  await expect.element(connect).toBeDisabled();
  await field("Network Name (SSID)").fill(" Attic ");
  await expect.element(connect).toBeDisabled();
  await field("Password").fill("pass word");
  await press("Connect");
  await expectText("Your Zephlin is now connected to");
  expect(zephlin.commands).toEqual([
    "get wl s",
    "wlan_scan -v",
    "set wl s  Attic ",
    "set wl p pass word",
    "save",
    "reboot",
  ]);
  // The previous history entry is the settings page, since the wizard has removed its earlier steps.
  expect(history.entries[history.index - 1].pathname).toBe("/app/devices/settings");
  await press("Finish");
  await expect.poll(() => history.location.pathname).toBe("/app/devices/settings");
  await expect.poll(() => Store.zephlinWifiConfiguration.chosenNetwork).toBeNull();
});

test("if the Zephlin doesn't reconnect, Back sends it the network again", async () => {
  const zephlin = placeZephlin(["# 0 1 -45 AA:BB:CC:DD:EE:01 54 Open AP 5 Guest"]);
  await openWizard();
  await press("Continue");
  server.misbehave("get_last_update_time", { body: '{"result":{}}' });
  await press("Guest");
  await expectText("did not reconnect");
  zephlin.commands.length = 0;
  server.behave();
  await press("Back");
  await expectText("Your Zephlin is now connected to Guest.");
  expect(zephlin.commands).toEqual(["set wl s Guest", "set wl p ", "save", "reboot"]);
});
