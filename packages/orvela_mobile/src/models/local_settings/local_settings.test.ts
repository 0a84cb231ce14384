import { startLocalServer } from "local_server/server";
import { afterEach, beforeEach, expect, test, vi } from "vitest";

/** The phone's persistent storage. */
let phoneStorage: Map<string, string>;

beforeEach(() => {
  phoneStorage = new Map();
  vi.stubGlobal("localStorage", {
    getItem: (key: string) => phoneStorage.get(key) ?? null,
    setItem: (key: string, value: string) => phoneStorage.set(key, value),
    removeItem: (key: string) => phoneStorage.delete(key),
    clear: () => phoneStorage.clear(),
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

async function startApp({ isMobile = true, hasFingerprint = false } = {}) {
  vi.resetModules();
  const { PlatformInterface } = await import("orvela_mobile/platform");
  vi.spyOn(PlatformInterface, "isMobilePlatform").mockReturnValue(isMobile);
  vi.spyOn(PlatformInterface, "isFingerprintAuthAvailable").mockResolvedValue(hasFingerprint);
  const { LocalSettings } = await import("./index");
  return { LocalSettings, PlatformInterface };
}

test("the app lock survives restarts, pauses after 5 wrong PINs, and stores the PIN unreadably", async () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  let { LocalSettings } = await startApp();
  expect(LocalSettings.lockRequired()).toBe(false);
  LocalSettings.setMobileIdAndApiKey("7", "key");
  expect(LocalSettings.lockRequired()).toBe(true);
  LocalSettings.saveNewPin("907214");
  LocalSettings.setAuthToPin();

  ({ LocalSettings } = await startApp());
  expect(LocalSettings.lockRequired()).toBe(true);
  expect(LocalSettings.pinLength()).toBe(6);
  expect([...phoneStorage.values()].join()).not.toContain("907214");

  for (let guess = 0; guess < 20; guess++) {
    expect(LocalSettings.isAuthAttemptLockedOut()).toBe(guess >= 5);
    expect(LocalSettings.isPinValid(String(100_000 + guess))).toBe(false);
    LocalSettings.recordFailedAuthAttempt();
  }
  ({ LocalSettings } = await startApp());
  vi.advanceTimersByTime(299_999);
  expect(LocalSettings.isAuthAttemptLockedOut()).toBe(true);
  vi.advanceTimersByTime(1);
  expect(LocalSettings.isAuthAttemptLockedOut()).toBe(false);
  expect(LocalSettings.isPinValid("907214")).toBe(true);
  expect(LocalSettings.isPinValid("9072140")).toBe(false);
});

test("the same PIN is stored differently each time", async () => {
  const { LocalSettings } = await startApp();
  LocalSettings.saveNewPin("1234");
  const first = phoneStorage.get("pin_number");
  LocalSettings.saveNewPin("1234");
  expect(phoneStorage.get("pin_number")).not.toBe(first);
});

test("a PIN that an older version has stored is valid and becomes unreadable", async () => {
  phoneStorage.set("pin_number", "471147");
  const { LocalSettings } = await startApp();
  expect(LocalSettings.isPinValid("471148")).toBe(false);
  expect(LocalSettings.isPinValid("471147")).toBe(true);
  expect(phoneStorage.get("pin_number")).not.toContain("471147");
  expect(LocalSettings.isPinValid("471147")).toBe(true);
});

test.each([
  { before: {}, hasFingerprint: false, auth: "pin", pin: "" },
  { before: {}, hasFingerprint: true, auth: "fingerprint", pin: "" },
  { before: { pin: "1234" }, hasFingerprint: true, auth: "pin", pin: "1234" },
  { before: { pin_number: "123456" }, hasFingerprint: false, auth: "pin", pin: "123456" },
  { before: { pin: "1234", pin_required: "true" }, hasFingerprint: false, auth: "pin", pin: "1234" },
  { before: { pin: "1234", pin_required: "FALSE" }, hasFingerprint: true, auth: "none", pin: "1234" },
  { before: { pin: "1234", pin_required: true }, hasFingerprint: false, auth: "pin", pin: "1234" },
  { before: { pin_required: "undefined" }, hasFingerprint: false, auth: "pin", pin: "" },
  { before: { auth_type: "none", pin_number: "1234" }, hasFingerprint: true, auth: "none", pin: "1234" },
  { before: { auth_type: "fingerprint" }, hasFingerprint: false, auth: "fingerprint", pin: "" },
])("the settings of older versions are converted: $before", async ({ before, hasFingerprint, auth, pin }) => {
  for (const [key, value] of Object.entries({ mobile_id: "7", ...before }))
    phoneStorage.set(key, value as string);
  const { LocalSettings } = await startApp({ hasFingerprint });
  LocalSettings.ensureBackwardsCompatibility();
  await Promise.resolve();

  expect(LocalSettings.getCurrentAuth()).toBe(auth);
  expect(LocalSettings.pinLength()).toBe(pin.length);
  expect(LocalSettings.isPinValid(pin)).toBe(pin !== "");
  expect(LocalSettings.getMobileId()).toBe("7");
  expect(phoneStorage.has("pin") || phoneStorage.has("pin_required")).toBe(false);
  expect(phoneStorage.get("pin_number") ?? "").not.toMatch(/^\d+$/);
});

test("there is no app lock in a browser", async () => {
  const { LocalSettings } = await startApp({ isMobile: false });
  LocalSettings.setMobileIdAndApiKey("7", "key");
  LocalSettings.setAuthToPin();
  expect(LocalSettings.lockRequired()).toBe(false);
});

test("a log-out deletes all settings except for the server", async () => {
  const { LocalSettings, PlatformInterface } = await startApp();
  LocalSettings.setHost("https://lab.example:8443/mobile?x=1#top");
  LocalSettings.setMobileIdAndApiKey("7", "key");
  LocalSettings.saveNewPin("1234");
  PlatformInterface.addToSessionCache({ result: { id: "a" } });
  const onChange = vi.fn();
  LocalSettings.on("settings_changed", onChange);
  LocalSettings.clear();
  expect([...phoneStorage]).toEqual([["host", "https://lab.example:8443"]]);
  expect(PlatformInterface.getSessionCache()).toEqual({});
  expect(onChange).toHaveBeenCalledOnce();

  LocalSettings.setHost();
  expect(LocalSettings.isPointedToProductionHost()).toBe(true);
});

test.each([
  ["has its default value if nothing is stored", undefined, { dark: false, news: true }],
  ["is on if 'true' is stored in any letter case", "TRUE", { dark: true, news: true }],
  ["is off if another text is stored", "yes", { dark: false, news: false }],
  ["has its default value if 'undefined' is stored", "undefined", { dark: false, news: true }],
])("an on/off setting %s", async (_case, stored, expected) => {
  const { LocalSettings } = await startApp();
  if (stored) for (const key of ["dark_mode", "show_news"]) phoneStorage.set(key, stored);
  expect({ dark: LocalSettings.getDarkMode(), news: LocalSettings.getShowNews() }).toEqual(expected);
});

test("signing in returns the server's reply or an error message", async () => {
  const server = await startLocalServer();
  const { LocalSettings, PlatformInterface } = await startApp();
  LocalSettings.setHost(server.address);
  const signIn = (body: string) => {
    server.misbehave("POST /mobile/authenticate", { body }, 1);
    return LocalSettings.authenticate("owner", "secret", { authenticationFor: "users" });
  };
  try {
    expect(await signIn('{"success":true,"result":{"user_id":3}}')).toMatchObject({ result: { user_id: 3 } });
    await expect(signIn('{"success":false,"error":{"message":"Wrong"}}')).rejects.toBe("Wrong");
    await expect(signIn("<html>")).rejects.toBe("An unknown error occured.");
    expect(server.requests[0].body).toEqual({
      login: "owner",
      password: "secret",
      is_commercial: true,
      authenticationFor: "users",
    });

    PlatformInterface.triggerNotificationTokenObtained("push-1");
    await expect
      .poll(() => server.requests.at(-1))
      .toMatchObject({
        path: "/mobile/register_for_push_notifications",
        body: { push_notification_token: "push-1" },
      });
  } finally {
    await server.close();
  }
});
