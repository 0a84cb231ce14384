import { buildSettings } from "orvela_mobile/build_settings";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();
const makeNews = (headline: string, unread: boolean) => ({
  headline,
  unread,
  // In local time, so that the page shows the same day in every time zone.
  published: new Date(2026, 9, 2).toISOString(),
  content: `About <b>${headline}</b><img src="x" onerror="document.title = 'run'">`,
});
beforeEach(() => {
  buildSettings.edition = "residential";
  server.account.news = [makeNews("Rooms", true), makeNews("Nights", false)];
});
afterEach(() => {
  buildSettings.edition = "commercial";
  vi.restoreAllMocks();
});

const news = () => find('[data-component-name="DumbNews"]')?.textContent;

test("unread news is shown at the start, and the user can turn this off", async () => {
  await open();
  await expect.poll(news).toContain("RoomsAbout RoomsFri Oct 02 2026");
  expect(document.title).not.toBe("run");
  expect(page.getByRole("button", { name: "Previous page" }).element()).toBeDisabled();

  const recover = server.misbehave("GET /mobile/news", "drop");
  await press("Next page");
  await expect.poll(() => find('[data-component-name="SectionSpinnerOverlay"]')).toBeUndefined();
  expect(news()).toContain("Rooms");
  recover();
  await press("Next page");
  await expect.poll(news).toContain("Nights");

  await press("Show news at startup?");
  expect(LocalSettings.getShowNews()).toBe(false);
  await press("close dialog");
  await expect.poll(news).toBeUndefined();
  expect(Store.newsDialogOpen).toBe(false);
});

test("news is only shown after the app has been unlocked", async () => {
  await open();
  await expect.poll(news).toContain("Rooms");
  await press("close dialog");
  vi.spyOn(PlatformInterface, "isMobilePlatform").mockReturnValue(true);
  LocalSettings.saveNewPin("4711");
  LocalSettings.setAuthToPin();
  Dispatch("APP_REAUTHORIZE_FROM_RESUME");
  await expect.poll(() => Store.newsDialogOpen).toBe(true);
  await expect.element(page.getByText("Enter your PIN")).toBeVisible();
  expect(news()).toBeUndefined();
  Dispatch("VALIDATE_PIN", "4711");
  await expect.poll(news).toContain("Rooms");
});

test("the commercial edition shows no news", async () => {
  buildSettings.edition = "commercial";
  await open();
  await expect.poll(() => Store.session?.hasUnreadNews()).toBe(true);
  expect(Store.newsDialogOpen).toBe(false);
});
