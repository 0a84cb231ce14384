import { ErrorReporter } from "orvela_mobile/error_reporter";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { AndroidPlatform } from "./android";

/** Simulates the native host and returns a list of the calls to it. `answers` contains the results by method name. */
function injectHost(answers: Record<string, unknown> = {}) {
  const calls: unknown[][] = [];
  const host = new Proxy(
    {},
    {
      get: (_, method: string) =>
        function (this: unknown, ...args: unknown[]) {
          if (this !== host) throw new TypeError("Illegal invocation");
          calls.push([method, ...args]);
          return answers[method];
        },
    },
  );
  vi.stubGlobal("AndroidAppInterface", host);
  return calls;
}

let platform: AndroidPlatform;

beforeEach(() => {
  vi.useFakeTimers();
  ErrorReporter.reset();
  platform = new AndroidPlatform();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test("the app starts after it has called the native host, and then uses the host's timer", () => {
  const calls = injectHost();
  const onReady = vi.fn(() => calls.push(["ready"]));
  platform.initScriptInterface(onReady);
  expect(calls).toEqual([["notifyScriptInterfaceReady"], ["setPlatformAttributes"], ["ready"]]);

  const run = vi.fn();
  const cancelled = vi.fn();
  enqueueIn(run, 250);
  cancelEnqueued(enqueueIn(cancelled, 250));
  const [first, second] = calls.slice(3).map(([, name]) => name as string);
  expect(calls[3]).toEqual(["enqueueIn", first, 250]);
  platform._invokeCallback(first);
  platform._invokeCallback(first);
  platform._invokeCallback(second);
  vi.advanceTimersByTime(10_000);
  expect(run).toHaveBeenCalledOnce();
  expect(cancelled).not.toHaveBeenCalled();
});

test("a request through the native host resolves with status and body, or rejects with the host's error", async () => {
  const calls = injectHost();
  const answer = async (reply: object) => {
    const sent = platform.nativeHTTPRequest({ method: "GET", url: "http://10.0.0.1/é" });
    const [, name, ...args] = calls.at(-1) as string[];
    expect(args).toEqual(["GET", "http://10.0.0.1/é", "{}", undefined]);
    platform._invokeCallback(name, encodeURIComponent(JSON.stringify(reply)));
    return sent;
  };
  expect(await answer({ error: false, code: 404, body: "100 % é+" })).toEqual({
    code: 404,
    body: "100 % é+",
  });
  await expect(answer({ error: true, errorDescription: "No route" })).rejects.toThrow("No route");
});

test("breadcrumbs of calls contain no stored value, password or key, and no long text", () => {
  injectHost();
  platform.setStoredValue("api_key", "SECRET");
  platform.connectToWifiNetwork("Home", "SECRET");
  platform.encryptStringFor508OpenAuth("SECRET", "SECRET");
  platform.nativeHTTPRequest({ method: "POST", url: "http://10.0.0.1", body: "SECRET" });
  platform.getStoredValue("api_key");
  platform.hasAppInstalled("x".repeat(1020)); // 1024 characters as JSON, the longest text that is logged
  platform.hasAppInstalled("x".repeat(1021));

  expect(JSON.stringify(ErrorReporter.breadcrumbs)).not.toContain("SECRET");
  const traces = ErrorReporter.breadcrumbs.slice(-3).map(({ data }) => data?.args);
  expect(traces).toEqual([
    '["api_key"]',
    JSON.stringify(["x".repeat(1020)]),
    "[args hidden because size exceeded 1024 bytes]",
  ]);
});

test("commands that an older native host doesn't have are reported, but cause no error", () => {
  vi.stubGlobal("AndroidAppInterface", {});
  platform.resetAppBadge();
  platform.sendGoogleAnalyticsEvent("login", "pin_entry", "success");
  expect(ErrorReporter.reports).toHaveLength(2);
});

test("after the native host's timer hasn't called back once, the browser's timer is used", async () => {
  injectHost();
  platform.initScriptInterface(() => {});
  const run = vi.fn();
  const runTwentySteps = (step = 1) => {
    run();
    if (step < 20) enqueueIn(() => runTwentySteps(step + 1), 2);
  };
  enqueueIn(runTwentySteps, 0);
  await vi.advanceTimersByTimeAsync(1100);
  expect(run).toHaveBeenCalledTimes(20);

  const cancelled = vi.fn();
  cancelEnqueued(enqueueIn(cancelled, 2));
  await vi.advanceTimersByTimeAsync(5000);
  expect(cancelled).not.toHaveBeenCalled();
});
