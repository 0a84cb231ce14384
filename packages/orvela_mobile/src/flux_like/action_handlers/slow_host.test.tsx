import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { startSignedOutApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { expect, onTestFinished, test } from "vitest";
import { page } from "vitest/browser";

const server = startSignedOutApp();

test("the language that a slow host hands over after the start shows at once", async () => {
  onTestFinished(() => LocalSettings.setLocale());
  await expect.element(page.getByText("Explore Demo")).toBeVisible();
  const stored = { locale: "fr_ca", auth_type: "none" };
  for (const [key, value] of Object.entries(stored)) PlatformInterface.setStoredValue(key, value);
  PlatformInterface.trigger(PlatformInterface.Event.STORED_VALUES_READ);
  await expect.element(page.getByText("Explorer la démo")).toBeVisible();
});

test.each([
  ["on the welcome page", () => expect.element(page.getByText("Explore Demo")).toBeVisible()],
  ["in the demo", () => tap(page.getByText("Explore Demo"))],
])("an account that a slow host hands over after the start is at home at once, %s", async (_place, wait) => {
  await wait();
  const { mobile_id, api_key } = server.admitPhone();
  LocalSettings.setMobileIdAndApiKey(mobile_id, api_key);
  PlatformInterface.trigger(PlatformInterface.Event.STORED_VALUES_READ);
  await expect.element(page.getByText("Sales Floor")).toBeVisible();
});
