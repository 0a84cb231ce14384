import { startLocalServer } from "local_server/server";
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";

useBrowser();

/** Notes each page that the app shows, for however short a time. */
const hostScript = `
  shownPages = [];
  new MutationObserver(() => {
    const name = document.querySelector('[data-component-name="Page"]')?.dataset.componentPropName;
    if (name && name !== shownPages.at(-1)) shownPages.push(name);
  }).observe(document, { subtree: true, childList: true, attributes: true });
`;
const listShownPages = (page: Page) => page.evaluate("shownPages");

test("no empty page flashes up before the first one, or before the device that is tapped", async () => {
  const server = await startLocalServer();
  const { page: signedOut } = await openApp({ server, hostScript });
  await signedOut.getByText("Explore Demo").waitFor();
  expect(await listShownPages(signedOut)).toEqual(["WelcomePage"]);

  const { page } = await openApp({ server, hostScript, signedIn: true });
  await page.getByText("Sales Floor").waitFor();
  await page.waitForLoadState("networkidle");
  await page.getByText("Sales Floor").tap();
  await page.getByText("Fan Mode").waitFor();
  expect(await listShownPages(page)).toEqual([
    "UnparsedSpinner",
    "DashboardTilesPage",
    "VantorDeviceDetailsPage",
  ]);
  await server.close();
});
