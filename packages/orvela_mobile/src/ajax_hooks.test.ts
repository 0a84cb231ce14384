import { startTestServer } from "orvela_mobile/testing/startTestServer";
import { getTexts } from "ov-components/Locales/getTexts";
import { ajax_hooks as texts } from "ov-components/Locales/sections/orvela_mobile/utils/ajax_hooks";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { getCredentialHeaders, init } from "./ajax_hooks";
import { endRun } from "./endRun";
import { Dispatch } from "./flux_like/dispatch";
import { http } from "./http/client";
import type { RequestOptions } from "./http/request";
import { LocalSettings } from "./models/local_settings";
import { PlatformInterface } from "./platform";

const heard: unknown[] = [];
let server: Awaited<ReturnType<typeof startTestServer>>;

beforeEach(async () => {
  init();
  init();
  heard.length = 0;
  PlatformInterface.appVersion = "5.1";
  Dispatch.on("NETWORK_REQUEST_TIMEOUT", () => heard.push("timeout"), heard);
  Dispatch.on("SHOW_TOAST", (message) => heard.push(message), heard);
  Dispatch.on("APP_LOG_OUT", (options) => heard.push(options), heard);
  const refuse = (message: string) => ({ status: 401, body: { error: { message } } });
  server = await startTestServer({
    "GET /refused": refuse("This Mobile device is NOT valid."),
    "GET /other": refuse("Not a valid mobile device"),
    "GET /chatty": refuse("A mobile device is not ".repeat(300)),
    "GET /odd": { status: 500, body: "null" },
    "GET /silent": { body: {}, hangs: "at once" },
  });
  LocalSettings.setHost(server.url);
  LocalSettings.setMobileIdAndApiKey("7", "key");
});
afterEach(() => {
  Dispatch.off(null, null, heard);
  server.close();
});

const send = (path: string, options = {}) =>
  http.send({ url: server.url + path, ...options }).catch(() => {});

test("credentials are only sent to the configured host", () => {
  LocalSettings.setHost("https://house.example.com");
  const credentials = { "X-AppVersion": "5.1", "X-MobileId": "7", "X-ApiKey": "key" };
  for (const end of ["", "/session", "?a=1", "#top"]) {
    expect(getCredentialHeaders(`https://house.example.com${end}`)).toEqual(credentials);
  }
  for (const url of [
    "https://house.example.com:8080/",
    "https://house.example.com.evil.org/",
    "https://house.example.com@evil.org/",
    "http://house.example.com/",
    "https://evil.org/?https://house.example.com/",
    "vvk_thermostat/11",
  ]) {
    expect(getCredentialHeaders(url), url).toEqual({});
  }
  LocalSettings.setMobileIdAndApiKey("", "");
  expect(getCredentialHeaders("https://house.example.com/")).toEqual({ "X-AppVersion": "5.1" });
});

test("requests contain the phone's credentials and accept JSON, whatever the caller's `accepts` says", async () => {
  await send("/odd", { accepts: "application/vnd.orvela.location+json" });
  expect(server.requests[0].headers).toMatchObject({ accept: "application/json", "x-apikey": "key" });
});

test("a request with its own credentials keeps them", async () => {
  await send("/odd", { headers: { "X-MobileId": "9", "X-ApiKey": "new" } });
  const { headers } = server.requests[0];
  expect([headers["x-mobileid"], headers["x-apikey"], headers["x-appversion"]]).toEqual(["9", "new", "5.1"]);
});

test.each<[string, RequestOptions]>([
  ["of a request", {}],
  ["of a request without hooks", { direct: true, headers: { "X-ApiKey": "key" } }],
])("the credentials %s aren't sent to another host by a redirect", async (_kind, options) => {
  const stranger = await startTestServer({});
  const redirect = { status: 307, body: "", redirectTo: stranger.url };
  const host = await startTestServer({ "POST /activate": redirect });
  LocalSettings.setHost(host.url);
  const sending = http.send({
    url: `${host.url}/activate`,
    method: "POST",
    data: { password: "secret" },
    ...options,
  });
  await expect(sending).rejects.toMatchObject({ status: 0, statusText: "error" });
  expect([host.requests.length, stranger.requests.length]).toEqual([1, 0]);
  stranger.close();
  host.close();
});

test("characters that a header can't contain are replaced in the app's version", async () => {
  PlatformInterface.appVersion = "5.1 é β";
  await send("/odd");
  expect(server.requests[0].headers["x-appversion"]).toBe("5.1 é ?");
});

test("the user is signed out once if the server no longer accepts the phone", async () => {
  await send("/other");
  await send("/odd");
  expect(heard).toEqual([]);
  await send("/refused");
  expect(heard).toEqual([{ failedAuthentication: true }, getTexts(texts).reauthenticationToast]);
});

test("a long error message doesn't block the app", async () => {
  const startedAt = performance.now();
  await send("/chatty");
  expect(performance.now() - startedAt).toBeLessThan(2000);
  expect(heard).toEqual([]);
});

test.each([
  ["another server refuses the phone", () => LocalSettings.setHost("https://house.example.com")],
  ["somebody else has signed in since", () => LocalSettings.setMobileIdAndApiKey("8", "other")],
])("the user isn't signed out if %s", async (_case, change) => {
  const sending = send("/refused");
  change();
  await sending;
  expect(heard).toEqual([]);
});

test("a time-out shows a message, except for quiet requests and for changes", async () => {
  await send("/silent", { timeout: 20, quiet: true });
  await send("/silent", { timeout: 20, method: "POST" });
  expect(heard).toEqual([]);
  await send("/silent", { timeout: 20 });
  expect(heard).toEqual(["timeout"]);
});

test("a log-out aborts running requests, but not later ones", async () => {
  const outcomes = vi.fn();
  const first = http.send({ url: `${server.url}/silent` }).catch(outcomes);
  endRun();
  const later = http.send({ url: `${server.url}/odd` }).catch(outcomes);
  await Promise.all([first, later]);
  expect(outcomes.mock.calls.map(([{ statusText }]) => statusText)).toEqual([
    "abort",
    "Internal Server Error",
  ]);
  expect(heard).toEqual([]);
});
