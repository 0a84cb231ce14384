import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { sleep } from "ov-components/utils/sleep";
import { expect, test, vi } from "vitest";

vi.mock("orvela_mobile/platform", async (importOriginal) => {
  const original = await importOriginal<typeof import("orvela_mobile/platform")>();
  Object.assign(original.PlatformInterface, {
    isSonavikSupported: () => true,
    setSonavikHomeProfile: async () => {},
    checkMicrophonePermissions: async () => "granted",
    runSonavikListener: vi.fn(),
    stopSonavikListener() {},
  });
  return original;
});
vi.mock("orvela_mobile/build_settings", async (importOriginal) => {
  const original = await importOriginal<typeof import("orvela_mobile/build_settings")>();
  original.buildSettings.edition = "residential";
  return original;
});

const run = prepareSignedInRun();

test.each([
  ["starts if the app is unlocked", () => {}, 1],
  [
    "doesn't start while the app is locked",
    () => {
      Dispatch("APP_PAUSE");
      Dispatch("APP_REAUTHORIZE_FROM_RESUME");
    },
    0,
  ],
  [
    "doesn't start for the next user",
    () => {
      const { mobile_id, api_key } = run.server.admitPhone();
      Dispatch("APP_LOG_IN", mobile_id, api_key);
      setValueAtPath("appState.userAuthenticated", true);
    },
    0,
  ],
])("voice control that waits for the data of a building %s", async (_case, happen, starts) => {
  vi.spyOn(LocalSettings, "getShowSonavik").mockReturnValue(true);
  vi.spyOn(LocalSettings, "getShowSonavikOnStartup").mockReturnValue(true);
  vi.mocked(PlatformInterface.runSonavikListener).mockClear();
  const home = run.getLocation();

  Dispatch("START_SONAVIK_LISTENER_FROM_STARTUP");
  happen();
  Dispatch("UPDATE_SONAVIK_HOME_PROFILE", home);
  await sleep(10);
  expect(PlatformInterface.runSonavikListener).toHaveBeenCalledTimes(starts);
});
