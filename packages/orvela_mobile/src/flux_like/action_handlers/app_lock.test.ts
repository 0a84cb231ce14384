import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { BackButtonListener } from "ov-components/BackButtonResponder";
import { afterEach, beforeEach, expect, test, vi } from "vitest";

const run = prepareSignedInRun({ isLoaded: false });
const route = () => history.location.pathname;
const isUnlocked = () => Store.appState?.userAuthenticated;
const tryPin = (pin: string, times = 1) => {
  for (let attempt = 0; attempt < times; attempt += 1) Dispatch("VALIDATE_PIN", pin);
};

beforeEach(() => {
  vi.useFakeTimers({ toFake: ["Date", "setTimeout", "clearTimeout"] });
  vi.spyOn(PlatformInterface, "isMobilePlatform").mockReturnValue(true);
  LocalSettings.saveNewPin("4711");
  LocalSettings.setAuthToPin();
  setValueAtPath("appState.userAuthenticated", false);
  clearHistoryAndPush("/pin-entry/validate");
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test("the right PIN opens the app and forgives earlier mistakes", () => {
  tryPin("0000", 4);
  expect(run.toasts).toHaveLength(4);
  tryPin("4711");
  expect([isUnlocked(), route()]).toEqual([true, "/app"]);
  tryPin("0000", 4);
  expect(Store.isAuthAttemptLockedOut).toBe(false);
});

test("five wrong PINs lock everybody out for five minutes, the right PIN too", () => {
  tryPin("0000", 5);
  expect(Store.isAuthAttemptLockedOut).toBe(true);
  vi.advanceTimersByTime(299_999);
  tryPin("4711");
  expect(isUnlocked()).toBe(false);
  vi.advanceTimersByTime(1);
  expect(Store.isAuthAttemptLockedOut).toBe(false);
  tryPin("4711");
  expect(isUnlocked()).toBe(true);
});

test("a PIN reset ends a lock-out, and its timer doesn't shorten the next one", () => {
  tryPin("0000", 5);
  vi.advanceTimersByTime(240_000);
  Dispatch("PIN_RESET");
  expect([Store.isAuthAttemptLockedOut, isUnlocked(), route()]).toEqual([false, false, "/pin-entry/create"]);
  Dispatch("SAVE_NEW_PIN", "1234");
  tryPin("0000", 5);
  vi.advanceTimersByTime(120_000);
  expect(Store.isAuthAttemptLockedOut).toBe(true);
});

test("the lock screen may ask again and again: one prompt opens, and its failures count", async () => {
  vi.spyOn(PlatformInterface, "isFingerprintAuthAvailable").mockResolvedValue(true);
  const prompt = vi.spyOn(PlatformInterface, "authenticateWithFingerprint");
  const use = async (success: boolean, wasIntentionallyCancelled = false) => {
    prompt.mockResolvedValueOnce({ success, wasIntentionallyCancelled });
    const earlier = prompt.mock.calls.length;
    for (const _draw of [1, 2, 3]) Dispatch("VALIDATE_FINGERPRINT");
    for (let turn = 0; turn < 10; turn += 1) await Promise.resolve();
    return prompt.mock.calls.length - earlier;
  };
  expect(await use(false, true)).toBe(1);
  expect(Store.userCancelledFingerprint).toBe(true);
  for (const _attempt of [1, 2, 3, 4, 5]) expect(await use(false)).toBe(1);
  expect([Store.isAuthAttemptLockedOut, run.toasts]).toEqual([true, []]);
  expect(await use(true)).toBe(0);
  vi.advanceTimersByTime(300_000);
  prompt.mockReset();
  await use(true);
  expect([isUnlocked(), route()]).toEqual([true, "/app"]);
});

test.each([
  ["a minute", "/app/home", 60_000, true],
  ["more than a minute", "/app/home", 60_001, false],
  ["an hour, which a device's Wi-Fi set-up may take", "/app/zephlin/enrollment-wizard", 3_600_000, true],
  ["more than an hour", "/app/zephlin/enrollment-wizard", 3_600_001, false],
])("after %s in the background", (_pause, page, duration, staysOpen) => {
  tryPin("4711");
  clearHistoryAndPush(page as "/app/home");
  Dispatch("APP_PAUSE");
  vi.advanceTimersByTime(duration);
  Dispatch("APP_RESUME");
  expect([route(), isUnlocked()]).toEqual(staysOpen ? [page, true] : ["/", false]);
});

test("the back button never leads past the lock", () => {
  const exitApp = vi.spyOn(PlatformInterface, "exitApp");
  const listener = new BackButtonListener();
  BackButtonListener.setSingleton(listener);
  Dispatch("START_LISTENING_TO_PLATFORM_BACK_BUTTON");

  clearHistoryAndPush("/reset-password");
  listener.processBackButtonPress();
  expect(route()).toBe("/reset-password");

  setValueAtPath("appState.userAuthenticated", true);
  for (const _press of [1, 2, 3]) PlatformInterface.triggerBackButton();
  expect([route(), exitApp.mock.calls.length]).toEqual(["/app/home", 0]);
  vi.advanceTimersByTime(500);
  PlatformInterface.triggerBackButton();
  expect(exitApp).toHaveBeenCalledOnce();
});
