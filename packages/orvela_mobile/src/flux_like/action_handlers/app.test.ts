import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { Thermostat } from "orvela_mobile/models/mixins/device_features";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { sleep } from "ov-components/utils/sleep";
import { expect, test } from "vitest";

const run = prepareSignedInRun();

test("a log-out tells the server once, with the old key, and ends everything else without a word", async () => {
  LocalSettings.setLocale("fr_ca");
  setValueAtPath("isScreenReaderRunning", true);
  run.server.work.duration = 60_000;
  const device = run.getLocation().get("devices").first();
  if (!device?.hasFeature(Thermostat)) throw new Error("The first device is no thermostat");
  device.setSetpoints({ heat: 66 }).catch(() => {});
  // The change takes long: the app asks about it every second.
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

test("a log-out that the server refuses or never answers is none of the user's business", async () => {
  run.server.misbehave("DELETE /mobile/session", { error: 500 });
  Dispatch("APP_LOG_OUT");
  await expect.poll(run.takeRequests).toEqual(["DELETE /mobile/session"]);
  await sleep(50);
  expect(run.toasts).toEqual([]);
});
