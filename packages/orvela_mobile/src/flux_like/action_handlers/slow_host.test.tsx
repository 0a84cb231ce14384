import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { startSignedOutApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { sleep } from "ov-components/utils/sleep";
import { expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";

const server = startSignedOutApp();

test("the app changes to the stored language, even if the native host sends it after the start", async () => {
  onTestFinished(() => LocalSettings.setLocale());
  await expect.element(page.getByText("Explore Demo")).toBeVisible();
  const stored = { locale: "fr_ca", auth_type: "none" };
  for (const [key, value] of Object.entries(stored)) PlatformInterface.setStoredValue(key, value);
  PlatformInterface.trigger(PlatformInterface.Event.STORED_VALUES_READ);
  await expect.element(page.getByText("Explorer la démo")).toBeVisible();
});

test.each([
  ["from the welcome page", () => expect.element(page.getByText("Explore Demo")).toBeVisible()],
  ["from the demo", () => tap(page.getByText("Explore Demo"))],
])("a stored account that the native host sends late opens the dashboard, %s", async (_place, wait) => {
  await wait();
  const { mobile_id, api_key } = server.admitPhone();
  LocalSettings.setMobileIdAndApiKey(mobile_id, api_key);
  PlatformInterface.trigger(PlatformInterface.Event.STORED_VALUES_READ);
  await expect.element(page.getByText("Sales Floor")).toBeVisible();
});

test("a message that comes before the stored values is shown to the stored account, not on the welcome page", async () => {
  await expect.element(page.getByText("Explore Demo")).toBeVisible();
  const hasStoredValues = vi.spyOn(PlatformInterface, "hasStoredValues").mockReturnValue(false);
  PlatformInterface.bannerMessage("Water%20was%20found");
  // Gives the message time to appear.
  await sleep(300);
  expect(page.getByText("Water was found").elements()).toEqual([]);
  const { mobile_id, api_key } = server.admitPhone();
  LocalSettings.setMobileIdAndApiKey(mobile_id, api_key);
  hasStoredValues.mockRestore();
  PlatformInterface.trigger(PlatformInterface.Event.STORED_VALUES_READ);
  await expect.element(page.getByText("Water was found").first()).toBeVisible();
});
