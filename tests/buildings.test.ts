/** Switching between several buildings. */
import { expect, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";
import { useServer } from "./support/useServer";

useBrowser();
const server = await useServer();

test("a building that was chosen opens again at the next start, and the browser's Back keeps its place", async () => {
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

  // The browser's Back button now leaves the app. The test repeats the press, because two quick presses count as one.
  await expect.poll(() => goBack().then(() => page.url())).toBe("about:blank");
});
