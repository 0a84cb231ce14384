import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { ResourceMap } from "orvela_mobile/framework/resource";
import { history } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { Thermostat } from "orvela_mobile/models/mixins/device_features";
import { PlatformInterface } from "orvela_mobile/platform";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { getTexts } from "ov-components/Locales/getTexts";
import { ajax_hooks as texts } from "ov-components/Locales/sections/orvela_mobile/utils/ajax_hooks";
import { sleep } from "ov-components/utils/sleep";
import { expect, test } from "vitest";

const run = prepareSignedInRun();

test("a log-out is sent to the server with the old key, and ends all other work without messages", async () => {
  LocalSettings.setLocale("fr_ca");
  setValueAtPath("isScreenReaderRunning", true);
  run.server.work.duration = 60_000;
  const device = run.getLocation().get("devices").first();
  if (!device?.hasFeature(Thermostat)) throw new Error("The first device is no thermostat");
  device.setSetpoints({ heat: 66 }).catch(() => {});
  // Waits until the app polls for the result of the new setpoint, which takes the server a minute.
  await expect.poll(() => run.server.requests.length).toBeGreaterThan(1);
  run.takeRequests();
  const [{ api_key }] = run.server.account.phones.slice(-1);

  Dispatch("APP_LOG_OUT");
  await sleep(1500);
  const keys = run.server.requests.map(({ headers }) => headers["x-apikey"]);
  expect([run.takeRequests(), keys]).toEqual([["DELETE /mobile/session"], [api_key]]);
  expect(run.toasts).toEqual([]);
  expect(LocalSettings.isActivated()).toBe(false);
  expect([LocalSettings.getLocale(), LocalSettings.getHost()]).toEqual(["fr_ca", run.server.address]);
  expect(Store.isScreenReaderRunning).toBe(true);
});

test("no message is shown if the server refuses a log-out", async () => {
  run.server.misbehave("DELETE /mobile/session", { error: 500 });
  Dispatch("APP_LOG_OUT");
  await expect.poll(run.takeRequests).toEqual(["DELETE /mobile/session"]);
  await sleep(50);
  expect(run.toasts).toEqual([]);
});

test("a log-out without a connection is sent when the phone is online again", async () => {
  const key = LocalSettings.getApiKey();
  const listKeys = () => run.server.account.phones.map(({ api_key }) => api_key);
  run.server.misbehave("DELETE /mobile/session", "drop", 1);
  Dispatch("APP_LOG_OUT");
  await expect.poll(run.takeRequests).toEqual(["DELETE /mobile/session"]);
  expect(listKeys()).toContain(key);
  await expect
    .poll(() => {
      Dispatch("NETWORK_CONNECTION_UP");
      return listKeys();
    })
    .not.toContain(key);
});

test("a log-out deletes credentials that are invalid in a header", () => {
  LocalSettings.setMobileIdAndApiKey("7", "two\nlines");
  Dispatch("APP_LOG_OUT");
  expect([LocalSettings.isActivated(), history.location.pathname]).toEqual([false, "/"]);
  // An error about a header quotes its value on iPhones.
  expect(ErrorReporter.reports).toEqual([]);
});

test("if the server no longer accepts the phone, the user is signed out with a single message", async () => {
  run.server.account.phones.length = 0;
  Dispatch("POPULATE_SESSION");
  await expect.poll(() => LocalSettings.isActivated()).toBe(false);
  await sleep(50);
  expect(run.toasts).toEqual([getTexts(texts).reauthenticationToast]);
});

test("devices that are still being parsed at a log-out aren't registered for the next user", async () => {
  const id = run.server.addLargeBuilding(50);
  await Store.session?.populate();
  const building = Store.session
    ?.get("locations")
    .findWhere({ name: run.server.account.buildings[id - 1].name });
  await building?.fetch();
  Dispatch("APP_LOG_OUT");
  await building?.whenListsApplied();
  const hrefs = run.server.account.buildings[id - 1].devices.map(
    (device) => `${run.server.address}/mobile/devices/${device.id}`,
  );
  expect(hrefs.filter((href) => ResourceMap.findByHref(href))).toEqual([]);
});

test("signing in removes the previous account from the phone and signs it out on the server", async () => {
  const oldKey = LocalSettings.getApiKey();
  const device = run.getLocation().get("devices").first();
  LocalSettings.saveNewPin("4711");
  const { mobile_id, api_key } = run.server.admitPhone();
  Dispatch("APP_LOG_IN", mobile_id, api_key);
  expect(Store.appState?.currentLocation).toBeNull();
  expect(ResourceMap.findByHref(device?.url())).toBeUndefined();
  expect([LocalSettings.hasPin(), PlatformInterface.getSessionCache()]).toEqual([false, {}]);
  expect([LocalSettings.getMobileId(), LocalSettings.getHost()]).toEqual([mobile_id, run.server.address]);
  await expect.poll(run.takeRequests).toEqual(["DELETE /mobile/session"]);
  expect(run.server.account.phones.map(({ api_key }) => api_key)).not.toContain(oldKey);
});
