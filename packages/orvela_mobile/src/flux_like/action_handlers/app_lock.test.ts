import { chooseStartPage } from "orvela_mobile/components/Routing/chooseStartPage";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { Enrollable } from "orvela_mobile/models/enrollable";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import type { FingerprintResult } from "orvela_mobile/platforms/types";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { BackButtonListener } from "ov-components/BackButtonResponder";
import { afterEach, beforeEach, describe, expect, type MockInstance, test, vi } from "vitest";

const run = prepareSignedInRun({ isLoaded: false });
const route = () => history.location.pathname;
const isUnlocked = () => Store.appState?.userAuthenticated;
const tryPin = (pin: string, times = 1) => {
  for (let attempt = 0; attempt < times; attempt += 1) Dispatch("VALIDATE_PIN", pin);
};

const turnClock = (by: number) => vi.setSystemTime(Date.now() + by);
const leaveFor = (duration: number, beforeReturn = () => {}) => {
  Dispatch("APP_PAUSE");
  vi.advanceTimersByTime(duration);
  beforeReturn();
  Dispatch("APP_RESUME");
};

beforeEach(() => {
  vi.useFakeTimers({ toFake: ["Date", "setTimeout", "clearTimeout", "performance"] });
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

test("the right PIN unlocks the app and resets the failed attempts", () => {
  tryPin("0000", 4);
  expect(run.toasts).toHaveLength(4);
  tryPin("4711");
  expect([isUnlocked(), route()]).toEqual([true, "/app"]);
  tryPin("0000", 4);
  expect(Store.isAuthAttemptLockedOut).toBe(false);
});

test("after five wrong PINs, no PIN is accepted for five minutes", () => {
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

test("setting the phone's clock ahead doesn't end a lock-out", () => {
  tryPin("0000", 5);
  turnClock(300_000);
  tryPin("4711");
  expect(isUnlocked()).toBe(false);
  vi.advanceTimersByTime(300_000);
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

describe("a fingerprint", () => {
  let prompt: MockInstance<typeof PlatformInterface.authenticateWithFingerprint>;
  const turns = async () => {
    for (let turn = 0; turn < 10; turn += 1) await Promise.resolve();
  };
  /** Opens a fingerprint prompt and returns a function that answers it. */
  const openPrompt = async () => {
    let accept = (_result: FingerprintResult) => {};
    prompt.mockReturnValueOnce(new Promise((resolve) => (accept = resolve)));
    Dispatch("VALIDATE_FINGERPRINT");
    await turns();
    return async () => {
      accept({ success: true, wasIntentionallyCancelled: false });
      await turns();
    };
  };

  beforeEach(() => {
    vi.spyOn(PlatformInterface, "isFingerprintAuthAvailable").mockResolvedValue(true);
    prompt = vi.spyOn(PlatformInterface, "authenticateWithFingerprint");
  });

  test("is requested once, even if the lock screen is rendered several times, and failures count as attempts", async () => {
    const use = async (success: boolean, wasIntentionallyCancelled = false) => {
      prompt.mockResolvedValueOnce({ success, wasIntentionallyCancelled });
      const earlier = prompt.mock.calls.length;
      for (const _draw of [1, 2, 3]) Dispatch("VALIDATE_FINGERPRINT");
      await turns();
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

  test("that is accepted after the PIN doesn't open another page", async () => {
    const acceptFinger = await openPrompt();
    tryPin("4711");
    clearHistoryAndPush("/app/alerts");
    await acceptFinger();
    expect(route()).toBe("/app/alerts");
  });

  test("ends a lock-out by wrong PINs", async () => {
    const acceptFinger = await openPrompt();
    tryPin("0000", 5);
    await acceptFinger();
    expect([isUnlocked(), Store.isAuthAttemptLockedOut]).toEqual([true, false]);
  });

  test("is requested again at the next lock, even if the native host hasn't answered the previous request", async () => {
    await openPrompt();
    tryPin("4711");
    leaveFor(60_001);
    await openPrompt();
    expect(prompt).toHaveBeenCalledTimes(2);
  });
});

const returnTwice = (interval: number) => {
  leaveFor(0);
  vi.advanceTimersByTime(interval);
  Dispatch("APP_RESUME");
};

test.each([
  ["stays open after a minute", () => leaveFor(60_000), true],
  ["is locked after more than a minute", () => leaveFor(60_001), false],
  [
    "is locked after an hour, which the host reports twice",
    () => leaveFor(3_600_000, () => Dispatch("APP_PAUSE")),
    false,
  ],
  [
    "is locked after an hour, with the clock put back by two",
    () => leaveFor(3_600_000, () => turnClock(-7_200_000)),
    false,
  ],
  [
    "is locked after an hour, with the clock put back by one",
    () => leaveFor(3_600_000, () => turnClock(-3_600_000)),
    false,
  ],
  [
    "stays open after a moment, even if the host reports the return again an hour later",
    () => returnTwice(3_600_000),
    true,
  ],
])("the paused app %s", (_absence, leave, staysOpen) => {
  tryPin("4711");
  clearHistoryAndPush("/app/alerts");
  leave();
  expect([route(), isUnlocked()]).toEqual(staysOpen ? ["/app/alerts", true] : ["/", false]);
});

test("during a device's Wi-Fi set-up, the app may be paused for an hour without a lock", () => {
  tryPin("4711");
  clearHistoryAndPush("/app/zephlin/enrollment-wizard" as "/app/home");
  leaveFor(3_600_000);
  expect(isUnlocked()).toBe(true);
  leaveFor(3_600_001);
  expect(isUnlocked()).toBe(false);
});

test.each([
  ["until the code expires", 600, [480_000, 120_000]],
  ["for ten minutes at most", 86_400, [600_000, 600_000]],
])(
  "while a code is entered at a thermostat, the app may be paused %s",
  (_limit, initial_timeout, [first, last]) => {
    tryPin("4711");
    const enrollable = new Enrollable({ initial_timeout }, { parse: true });
    clearHistoryAndPush("/app/devices/add/enrolling-device", { enrollable });
    leaveFor(first);
    expect(isUnlocked()).toBe(true);
    leaveFor(last + 1);
    expect(isUnlocked()).toBe(false);
  },
);

test("a spinner doesn't cover the app lock", () => {
  tryPin("4711");
  Dispatch("RUN_PROMISE_WITH_SPINNER", () => new Promise(() => {}), "Loading");
  leaveFor(60_001);
  expect(Store.spinnerShown).toBe(false);
});

test("an unknown type of app lock can't be replaced by a new PIN", () => {
  LocalSettings.setValue("auth_type", "retina");
  expect([LocalSettings.lockRequired(), chooseStartPage()]).toEqual([true, "/welcome"]);
});

test("the Back button doesn't open the app while it is locked", () => {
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
