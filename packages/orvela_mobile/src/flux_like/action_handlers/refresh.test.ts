import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import type { Session } from "orvela_mobile/models/session";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { beforeEach, expect, test, vi } from "vitest";
import { getPendingPromiseForRefreshLocationAndReturnToDashboard as whenLocationRefreshed } from "./location";
import { getPendingPromiseForRefreshSessionAndReturnToDashboard as whenSessionRefreshed } from "./session";

const run = prepareSignedInRun();
const route = () => history.location.pathname;

beforeEach(() => clearHistoryAndPush("/app/devices/add"));

test("a refresh opens the dashboard with the new data, even if no device is left", async () => {
  run.server.account.buildings[0].devices = [];
  Dispatch("REFRESH_LOCATION_AND_RETURN_TO_DASHBOARD");
  await whenLocationRefreshed();
  expect(route()).toBe("/app/home");
  expect(run.getLocation().get("devices").length).toBe(0);

  clearHistoryAndPush("/app/settings");
  Dispatch("REFRESH_SESSION_AND_RETURN_TO_DASHBOARD");
  await whenSessionRefreshed();
  expect(route()).toBe("/app/home");
});

test("a failed refresh opens the dashboard too, and a poll soon loads the new data", async () => {
  run.server.misbehave("GET /mobile/houses", { error: 500 }, 1);
  run.server.account.buildings[0].devices = [];
  Dispatch("REFRESH_LOCATION_AND_RETURN_TO_DASHBOARD");
  await whenLocationRefreshed();
  expect(route()).toBe("/app/home");
  expect(run.getLocation().get("devices").length).toBeGreaterThan(0);
  await expect.poll(() => run.getLocation().get("devices").length, { timeout: 5000 }).toBe(0);
});

test.each([
  ["the app lock has come up", () => setValueAtPath("appState.userAuthenticated", false), "/app/devices/add"],
  ["the user has signed out", () => Dispatch("APP_LOG_OUT"), "/"],
])("a refresh that ends after %s doesn't open the dashboard", async (_when, happen, expected) => {
  run.server.misbehave("GET /mobile/houses", { late: 50 });
  Dispatch("REFRESH_LOCATION_AND_RETURN_TO_DASHBOARD");
  happen();
  await whenLocationRefreshed();
  expect(route()).toBe(expected);
});

test.each(["POPULATE_SESSION", "FAST_POPULATE_SESSION", "REFRESH_SESSION_AND_RETURN_TO_DASHBOARD"] as const)(
  "%s reports errors in the app's code",
  async (action) => {
    ErrorReporter.reset();
    vi.spyOn(Store.session as Session, "populate").mockRejectedValue(new Error("broken"));
    Dispatch(action);
    await expect.poll(() => ErrorReporter.reports.map(({ message }) => message)).toEqual(["broken"]);
  },
);
