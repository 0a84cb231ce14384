import { ErrorReporter } from "orvela_mobile/error_reporter";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Win10Platform } from "./win10";

interface Envelope {
  name: string;
  args: unknown[];
  callback?: string;
}

let sent: Envelope[];
let platform: Win10Platform;

beforeEach(() => {
  vi.useFakeTimers();
  ErrorReporter.reset();
  sent = [];
  vi.stubGlobal("window", { external: { notify: (text: string) => sent.push(JSON.parse(text)) } });
  platform = new Win10Platform();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

function answer(value?: string | object) {
  const text = typeof value === "object" ? JSON.stringify(value) : value;
  platform._invokeCallback(sent.at(-1)?.callback ?? "", text && encodeURIComponent(text));
}

async function start(storedValues: string | object) {
  const onReady = vi.fn();
  platform.initScriptInterface(onReady);
  answer(storedValues);
  await vi.advanceTimersByTimeAsync(0);
  expect(onReady).not.toHaveBeenCalled();
  answer();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(onReady).toHaveBeenCalledOnce();
}

test("stored values are requested once at the start, and new values are sent to the native host", async () => {
  await start({ host: "https://é.example" });
  expect(platform.getStoredValue("host")).toBe("https://é.example");
  platform.setStoredValue("api_key", "SECRET");
  expect(platform.getStoredValue("api_key")).toBe("SECRET");
  expect(sent.at(-1)).toEqual({ name: "SetStoredValue", args: ["api_key", "SECRET"] });
  expect(JSON.stringify(ErrorReporter.breadcrumbs)).not.toContain("SECRET");
});

test("a phone with unreadable values can store new ones", async () => {
  await start('{"api_key":"SECRET');
  expect(ErrorReporter.reports).toHaveLength(1);
  expect(JSON.stringify(ErrorReporter.reports)).not.toContain("SECRET");
  platform.setStoredValue("locale", "fr_ca");
  expect(sent.at(-1)?.name).toBe("SetStoredValue");
});

test("the app starts even if the native host doesn't answer, and values that were stored meanwhile are sent later", async () => {
  const onReady = vi.fn();
  platform.initScriptInterface(onReady);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(onReady).toHaveBeenCalledOnce();
  for (const locale of ["fr_ca", "es_mx"]) platform.setStoredValue("locale", locale);
  platform.clearStoredValue("host");
  expect(sent.map(({ name }) => name)).toEqual(["GetAllStoredValues", "SetPlatformAttributes"]);

  const onRead = vi.fn();
  platform.on(platform.Event.STORED_VALUES_READ, onRead);
  platform._invokeCallback(sent[0].callback ?? "", '{"api_key":"key","locale":"en_us","host":"a"}');
  await vi.advanceTimersByTimeAsync(0);
  expect(onRead).toHaveBeenCalledOnce();
  expect(["api_key", "locale", "host"].map((key) => platform.getStoredValue(key))).toEqual([
    "key",
    "es_mx",
    undefined,
  ]);
  expect(sent.slice(2).map(({ name, args }) => [name, ...args])).toEqual([
    ["SetStoredValue", "locale", "es_mx"],
    ["ClearStoredValue", "host"],
  ]);
});

test("the stored values are requested again if the native host wasn't ready", async () => {
  platform.initScriptInterface(() => {});
  await vi.advanceTimersByTimeAsync(31_000);
  answer({ api_key: "key" });
  await vi.advanceTimersByTimeAsync(0);
  expect(platform.getStoredValue("api_key")).toBe("key");
});

test("a device with a PIN counts as a phone until the native host has sent the type of device", async () => {
  await start({ pin_number: "4711" });
  expect(platform.isMobilePlatform()).toBe(true);
  platform.setDeviceFamily("Desktop");
  expect(platform.isMobilePlatform()).toBe(false);
});

test("an answer that isn't JSON rejects the request, and one that isn't percent-encoded stays as it is", async () => {
  await start({});
  const saving = platform.saveImage("aGk=");
  answer("Saved.");
  await expect(saving).rejects.toThrow(SyntaxError);
  const savingAgain = platform.saveImage("aGk=");
  // The answer isn't percent-encoded and must not be decoded.
  platform._invokeCallback(sent.at(-1)?.callback ?? "", '"Saved: 100 %"');
  expect(await savingAgain).toEqual({ hasPermission: true, message: "Saved: 100 %" });

  platform.sendGoogleAnalyticsEvent("Dispatch", "APP_ENTER_DEMO_MODE");
  expect(sent.at(-1)?.args).toEqual(["Dispatch", "APP_ENTER_DEMO_MODE", null]);
});
