import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, type RoutePath } from "orvela_mobile/history";
import { http } from "orvela_mobile/http/client";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { Schema } from "orvela_mobile/models/schema";
import { launchApp } from "orvela_mobile/testing/launchApp";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { appRoutes, signedOutRoutes } from "./routeTable";

const SCREENS = [
  { name: "phone", width: 390, height: 844 },
  { name: "desktop", width: 1280, height: 800 },
];
const visits = [...signedOutRoutes, ...appRoutes].flatMap(({ path }) =>
  SCREENS.flatMap((screen) => [false, true].map((isDark) => ({ path, screen, isDark }))),
);

const editSchema = new Schema({ title: "Edit", fields: [{ name: "name", type: "text" }] }, { parse: true });

/** Page arguments by name, most out of the demo building: a page takes those that it knows. */
function sampleState() {
  const building = Store.session?.get("locations").at(0);
  return { building, device: building?.get("devices").at(0), editSchema };
}

const complaints: unknown[] = [];
const isShown = () => document.querySelector("main:not([data-component-prop-name=Loading])") !== null;

beforeAll(() => {
  http.answerDelay = 0;
  launchApp();
  Dispatch("APP_ENTER_DEMO_MODE");
});
beforeEach(() => {
  complaints.length = 0;
  vi.spyOn(console, "error").mockImplementation((...complaint) => complaints.push(complaint));
});
afterEach(() => vi.restoreAllMocks());

test.each(visits)("$path on a $screen.name, dark: $isDark", async ({ path, screen, isDark }) => {
  await expect.poll(() => sampleState().device).toBeDefined();
  await page.viewport(screen.width, screen.height);
  LocalSettings.setDarkMode(isDark);
  (clearHistoryAndPush as (path: RoutePath, state: unknown) => void)(path, sampleState());

  await expect.poll(isShown).toBe(true);
  expect(document.body.style.filter).toBe(isDark ? "invert(100%) hue-rotate(180deg)" : "");
  expect(complaints).toEqual([]);
});
