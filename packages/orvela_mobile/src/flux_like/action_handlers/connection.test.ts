import { Environment } from "orvela_mobile/environment";
import { EventStream } from "orvela_mobile/event_stream";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { http } from "orvela_mobile/http/client";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { sleep } from "ov-components/utils/sleep";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { WebSocket } from "ws";

const run = prepareSignedInRun({ isLoaded: false });

beforeEach(() => {
  vi.spyOn(Environment, "isTestRunner").mockReturnValue(false);
  vi.spyOn(console, "warn").mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

test("if the server can't be reached at the start, the session is loaded as soon as it answers", async () => {
  run.server.misbehave(/./, "drop");
  Dispatch("CHECK_NETWORK_STATUS");
  await expect.poll(() => Store.isNetworkConnected).toBe(false);
  Dispatch("POPULATE_SESSION");
  await expect.poll(() => Store.session?.isPopulating()).toBe(false);
  expect(run.toasts).toEqual([]);

  run.server.behave();
  // After two seconds the app pings the server again. As soon as the server answers, the app loads the session.
  await expect.poll(() => Store.session?.hasPopulated()).toBe(true);
  expect(Store.isNetworkConnected).toBe(true);
  expect(run.getLocation().get("name")).toBe(run.server.account.buildings[0].name);
});

test("a restart without a connection loads the changes as soon as the phone is online again", async () => {
  await Store.session?.populate();
  Dispatch("CHECK_NETWORK_STATUS");
  await expect.poll(() => Store.isNetworkConnected).toBe(true);

  run.server.account.buildings[0].name = "Renamed overnight";
  run.server.misbehave(/./, "drop");
  Dispatch("CHECK_NETWORK_STATUS");
  Dispatch("APP_SOFT_RESTART");
  await expect.poll(() => Store.session?.isPopulating()).toBe(false);
  await expect.poll(() => Store.isNetworkConnected).toBe(false);
  run.server.behave();
  await expect.poll(() => run.getLocation().get("name")).toBe("Renamed overnight");
});

test("after a lost change, the building is polled as soon as polling is enabled again", async () => {
  await Store.session?.populate();
  const isUp = vi.fn();
  Dispatch.on("NETWORK_CONNECTION_UP", isUp);
  Dispatch("DISABLE_LOCATION_POLLING");
  run.server.misbehave("PUT /mobile/houses/1", "drop");
  const lost = http.send({ method: "PUT", url: `${run.server.address}/mobile/houses/1` });
  await expect(lost).rejects.toBeDefined();
  run.server.account.buildings[0].name = "Renamed all the same";
  await expect.poll(() => isUp.mock.calls.length).toBe(1);
  Dispatch("ENABLE_LOCATION_POLLING");
  await expect.poll(() => run.getLocation().get("name")).toBe("Renamed all the same");
  Dispatch.off("NETWORK_CONNECTION_UP", isUp);
});

test("the pauses between attempts grow if the server keeps refusing the session", async () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  run.server.misbehave("POST /mobile/session", { error: 503, message: "Down for maintenance." });
  let tries = 0;
  const pauses = [];
  for (let second = 0; second < 200; second += 5) {
    Dispatch("NETWORK_CONNECTION_UP");
    await expect.poll(() => Store.session?.isPopulating()).toBe(false);
    if (run.takeRequests().length > 0) {
      tries += 1;
      pauses.push(second);
    }
    vi.advanceTimersByTime(5000);
  }
  expect(pauses).toEqual([0, 10, 30, 70, 150]);
  expect(run.toasts).toHaveLength(tries);
  vi.useRealTimers();
});

test("after a failure, the app tries to load the session again even if the phone's clock was set back", async () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  run.server.misbehave("POST /mobile/session", { error: 503 }, 1);
  Dispatch("NETWORK_CONNECTION_UP");
  await expect.poll(() => Store.session?.isPopulating()).toBe(false);
  vi.setSystemTime(Date.now() - 3_600_000);
  Dispatch("NETWORK_CONNECTION_UP");
  await expect.poll(() => Store.session?.hasPopulated()).toBe(true);
  vi.useRealTimers();
});

test("the app doesn't request a lost event stream again and again", async () => {
  vi.stubGlobal("WebSocket", WebSocket);
  LocalSettings.setValue("event_streaming_enabled", true);
  await Store.session?.populate();
  await expect.poll(() => EventStream.connected).toBe(true);
  run.server.misbehave("stream", "drop");
  run.takeRequests();
  // Moves the clock, so that the event stream seems to have been open for a long time. Otherwise the app would wait
  // before it reconnects.
  const { now } = performance;
  vi.spyOn(performance, "now").mockImplementation(() => now.call(performance) + 60_000);
  run.server.dropStreams();
  await sleep(500);
  expect(run.takeRequests().filter((request) => request.includes("stream")).length).toBeLessThan(5);
  await EventStream.end();
  vi.unstubAllGlobals();
});

test("an unanswered ping doesn't delay the next one, and its time-out is ignored afterwards", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  const isDown = vi.fn();
  Dispatch.on("NETWORK_CONNECTION_DOWN", isDown);
  run.server.misbehave("/rack_pinger", "never", 1);
  Dispatch("CHECK_NETWORK_STATUS");
  vi.advanceTimersByTime(2000);
  await expect.poll(() => Store.isNetworkConnected).toBe(true);

  await vi.advanceTimersByTimeAsync(7000);
  expect(isDown).not.toHaveBeenCalled();
  Dispatch.off("NETWORK_CONNECTION_DOWN", isDown);
  vi.useRealTimers();
});

test("no ping is sent while the app is paused, plays a video or enrols a device", async () => {
  const ping = vi.spyOn(run.server, "answer");
  for (const path of ["isAppPaused", "isPlayingVideo", "currentlyPollingEnrollmentStatus"] as const) {
    setValueAtPath(path, true);
    Dispatch("CHECK_NETWORK_STATUS");
    setValueAtPath(path, false);
  }
  Dispatch("CHECK_NETWORK_STATUS");
  await expect.poll(() => Store.isNetworkConnected).toBe(true);
  expect(ping.mock.calls.filter(([{ path }]) => path === "/rack_pinger")).toHaveLength(1);
});

test("each error of the server is shown, except while the server can't be reached", () => {
  const errors = ["First.", "Second."].map((errorMessage) => ({ errorMessage }));
  Dispatch("SERVERSIDE_ERROR_OCCURRED", errors);
  setValueAtPath("isNetworkConnected", false);
  Dispatch("SERVERSIDE_ERROR_OCCURRED", errors);
  expect(run.toasts).toEqual(["First.", "Second."]);
});
