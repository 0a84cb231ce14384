import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { BackButtonListener } from "ov-components/BackButtonResponder";
import { tap } from "ov-components/testing/tap";
import { sleep } from "ov-components/utils/sleep";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

test("a building that is still loading at the log-out doesn't open for the next user", async () => {
  server.addLargeBuilding(300);
  await open();
  Store.appState?.resetCurrentLocation();
  const building = Store.session?.get("locations").find((location) => location.get("name") === "Campus 3");
  // Resolves when the building's data have arrived, but before its devices are parsed.
  const answered = new Promise<void>((resolve) => building?.once("change:postal_code", () => resolve()));
  await tap(page.getByText("Campus 3"));
  await answered;

  Dispatch("APP_LOG_OUT");
  await building?.whenListsApplied();
  await open();
  await expect.element(page.getByText("Sales Floor")).toBeVisible();
  expect(LocalSettings.getDefaultLocationId()).toBeUndefined();
});

test("Back cancels the opening of a building and doesn't close the app", async () => {
  await open();
  Store.appState?.resetCurrentLocation();
  const exitApp = vi.spyOn(PlatformInterface, "exitApp").mockReturnValue();
  const answer = server.misbehave("GET /mobile/houses/2", "held");
  await tap(page.getByText("Harbor Warehouse"));
  await expect.poll(() => Store.spinnerShown).toBe(true);
  BackButtonListener.getSingleton()?.processBackButtonPress();
  await expect.poll(() => Store.spinnerShown).toBe(false);
  answer();
  // Gives the building time to open.
  await sleep(300);
  expect(Store.appState?.currentLocation).toBeNull();
  expect(exitApp).not.toHaveBeenCalled();
});
