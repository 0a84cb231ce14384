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

function start(storedValues: string | object) {
  const onReady = vi.fn();
  platform.initScriptInterface(onReady);
  answer(storedValues);
  expect(onReady).not.toHaveBeenCalled();
  answer();
  vi.advanceTimersByTime(60_000);
  expect(onReady).toHaveBeenCalledOnce();
}

test("stored values are read once at the start, then at once, and written through", () => {
  start({ host: "https://é.example" });
  expect(platform.getStoredValue("host")).toBe("https://é.example");
  platform.setStoredValue("api_key", "SECRET");
  expect(platform.getStoredValue("api_key")).toBe("SECRET");
  expect(sent.at(-1)).toEqual({ name: "SetStoredValue", args: ["api_key", "SECRET"] });
  expect(JSON.stringify(ErrorReporter.breadcrumbs)).not.toContain("SECRET");
});

test("a phone with unreadable values can store new ones", () => {
  start('{"api_key":"SECRET');
  expect(ErrorReporter.reports).toHaveLength(1);
  expect(JSON.stringify(ErrorReporter.reports)).not.toContain("SECRET");
  platform.setStoredValue("locale", "fr_ca");
  expect(sent.at(-1)?.name).toBe("SetStoredValue");
});

test("a silent host holds nothing up, and its unread values stay as they are", () => {
  const onReady = vi.fn();
  platform.initScriptInterface(onReady);
  vi.advanceTimersByTime(10_000);
  expect(onReady).toHaveBeenCalledOnce();
  platform.setStoredValue("auth_type", "pin");
  expect(sent.map(({ name }) => name)).toEqual(["GetAllStoredValues", "SetPlatformAttributes"]);
});

test("answers find their question", async () => {
  start({});
  const saving = platform.saveImage("aGk=");
  answer("Saved.");
  await expect(saving).rejects.toThrow(SyntaxError);
  const savingAgain = platform.saveImage("aGk=");
  answer('"Saved."');
  expect(await savingAgain).toEqual({ hasPermission: true, message: "Saved." });

  platform.sendGoogleAnalyticsEvent("Dispatch", "APP_ENTER_DEMO_MODE");
  expect(sent.at(-1)?.args).toEqual(["Dispatch", "APP_ENTER_DEMO_MODE", null]);
});
