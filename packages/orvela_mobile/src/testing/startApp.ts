/** Runs the whole app in the test's page together with the local server, for tests of screens. */
import { serveInPage } from "local_server/page";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { tap } from "ov-components/testing/tap";
import { afterAll, afterEach, beforeAll, beforeEach, expect, vi } from "vitest";
import { page } from "vitest/browser";
import { launchApp } from "./launchApp";

/**
 * Starts the app for the tests of a file. Call this function once at the top of the file. Each test gets a new
 * account and signs in with its first `open`:
 *
 *     const { server, open } = startSignedInApp();
 *
 *     test("the sign is switched off", async () => {
 *       await open("Store Sign");
 *       await tap(page.getByText("Turn Off"));
 *       await expect.poll(() => server.requests.at(-1)?.path).toBe("/mobile/devices/34/switch/off");
 *     });
 */
export function startSignedInApp() {
  const server = startSignedOutApp();
  return {
    server,
    /** Opens the dashboard, then taps the tiles with these names in turn: `open("Offices", "Back Office")`. */
    async open(...names: string[]) {
      if (!LocalSettings.isActivated()) {
        const { mobile_id, api_key } = server.admitPhone();
        Dispatch("APP_LOG_IN", mobile_id, api_key);
        await expect.poll(() => document.querySelector(".tile")).not.toBeNull();
      }
      for (const name of names) await tap(page.getByRole("main").getByText(name, { exact: true }));
    },
  };
}

/** Starts the app for the tests of a file without signing in. An error on the console fails the test. */
export function startSignedOutApp() {
  const server = serveInPage();
  beforeAll(() => {
    LocalSettings.setHost(server.address);
    // Starts the app once for all tests of the file, since the app has a single React root.
    launchApp();
  });
  beforeEach(() => {
    server.restart();
    vi.spyOn(console, "error");
  });
  afterEach(() => {
    server.behave();
    Dispatch("APP_LOG_OUT");
    const complaints = vi.mocked(console.error).mock?.calls ?? [];
    vi.restoreAllMocks();
    expect(complaints).toEqual([]);
  });
  afterAll(() => {
    LocalSettings.setHost();
    server.close();
  });
  return server;
}
