/** Switching between several buildings, and gestures that could leave a page by accident. */
import { expect, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";
import { touchScreen } from "./support/touchScreen";
import { useServer } from "./support/useServer";

useBrowser();
const server = await useServer();

test("the chosen building opens again at the next start, and the browser's Back button restores the scroll position", async () => {
  server.addLargeBuilding(60);
  const { page, complaints } = await openApp({ server, signedIn: true });
  const titles = page.locator(".tile-title");
  await titles.getByText("Sales Floor").waitFor();

  await page.getByRole("button", { name: "Menu" }).tap();
  await page.getByText("Dashboard", { exact: true }).tap();
  await titles.getByText("Main Street Store").waitFor();
  expect(await titles.allTextContents()).toEqual(["Main Street Store", "Harbor Warehouse", "Campus 3"]);
  await titles.getByText("Campus 3").tap();
  await titles.getByText("Room 60").waitFor();

  await page.reload();
  const lowerRoom = titles.getByText("Room 41");
  await lowerRoom.scrollIntoViewIfNeeded();
  const place = await lowerRoom.boundingBox();
  await lowerRoom.tap();
  await page.locator('[data-component-prop-name="VantorDeviceDetailsPage"]').waitFor();
  const goBack = () => page.evaluate(() => history.back());
  await goBack();
  await expect.poll(() => lowerRoom.boundingBox()).toEqual(place);
  expect(complaints).toEqual([]);

  // The browser's Back button now leaves the app. The test repeats the press until it works, since two quick presses
  // count as one.
  await expect.poll(() => goBack().then(() => page.url())).toBe("about:blank");
});

test("a swipe to the right on a thermostat's schedule doesn't leave the page", async () => {
  const { page, route } = await openApp({ server, signedIn: true });
  await page.getByText("Sales Floor").tap();
  await page.getByText("Schedules", { exact: true }).tap();
  await page.getByText("Add Period").waitFor();

  const week = page.locator("[data-component-name=ScrollableWithIndicators]");
  const { x = 0, y = 0 } = (await week.boundingBox()) ?? {};
  await week.evaluate((box) => box.scrollTo({ left: 0 }));
  await page.waitForTimeout(200);
  await touchScreen(page, ...[40, 80, 160, 300].map((distance) => [{ x: x + distance, y: y + 200 }]));
  // If the browser went back, it would do so by now.
  await page.waitForTimeout(500);
  expect(await route()).toBe("/app/devices/schedule");
});
