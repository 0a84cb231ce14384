import { execFileSync } from "node:child_process";
import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import type { Page } from "playwright-core";
import { expect, inject, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";
import { useServer } from "./support/useServer";

useBrowser();
const server = await useServer();

/**
 * How much JavaScript the app may load until it shows the first tiles, compressed, in kB. Slow phones need long to run
 * it.
 */
const LIMIT = 182;

/** Records every page that the app shows, even for a moment, and the files that are loaded until the first tiles. */
const hostScript = `
  shownPages = [];
  new MutationObserver(() => {
    if (document.querySelector(".tile")) globalThis.loadedFiles ??= performance.getEntriesByType("resource");
    const name = document.querySelector('[data-component-name="Page"]')?.dataset.componentPropName;
    if (name && name !== shownPages.at(-1)) shownPages.push(name);
  }).observe(document, { subtree: true, childList: true, attributes: true });
`;
const listShownPages = (page: Page) => page.evaluate("shownPages");

test("no empty page appears before the welcome page, the dashboard, a device or a building", async () => {
  const { page: signedOut } = await openApp({ server, hostScript });
  await signedOut.getByText("Explore Demo").waitFor();
  expect(await listShownPages(signedOut)).toEqual(["WelcomePage"]);

  const { page } = await openApp({ server, hostScript, signedIn: true });
  await page.getByText("Sales Floor").waitFor();
  // Whether the page of a thermostat is loaded. The app loads it in the background, in many files.
  const hasNextPage = () => {
    const files = performance.getEntriesByType("resource").filter(({ name }) => name.endsWith(".js"));
    const isQuiet = files.every(
      (file) => performance.now() - (file as PerformanceResourceTiming).responseEnd > 2000,
    );
    return isQuiet && files.some(({ name }) => name.includes("DeviceDetailsPage"));
  };
  await page.waitForFunction(hasNextPage);
  await page.getByText("Sales Floor").tap();
  await page.getByText("Fan Mode").waitFor();
  await page.keyboard.press("Escape");
  await page.getByRole("button", { name: "Menu" }).tap();
  await page.getByText("Dashboard", { exact: true }).tap();
  await page.getByText("Harbor Warehouse").tap();
  await page.getByText("Cold Storage").waitFor();
  expect(await listShownPages(page)).toEqual([
    "UnparsedSpinner",
    "DashboardTilesPage",
    "VantorDeviceDetailsPage",
    "DashboardTilesPage",
  ]);
});

// No time limit: if the app has become too large, the test builds earlier commits to find out why.
test("the code that loads before the first tiles stays below its size limit", { timeout: 0 }, async () => {
  const { page } = await openApp({ server, hostScript, signedIn: true });
  await page.getByText("Sales Floor").waitFor();
  const addresses = await page.evaluate<string[]>("loadedFiles.map(({ name }) => name)");
  const scripts = addresses
    .map((address) => new URL(address).pathname)
    .filter((path) => path.endsWith(".js"));
  const files = await Promise.all(scripts.map((path) => readFile(join(inject("app").folder, path))));
  const weight = files.reduce((sum, file) => sum + gzipSync(file, { level: 9 }).length / 1000, 0);

  expect(weight).toBeGreaterThan(100);
  if (weight <= LIMIT) return;
  const growth = execFileSync("node", ["scripts/start_growth.mjs", String(LIMIT)], { encoding: "utf8" });
  throw new Error(`A start loads ${weight.toFixed(1)} kB of code, ${LIMIT} at most.\n${growth}`);
});

test("the demo works if the app is loaded from a file, as in native hosts", async () => {
  const { page, complaints } = await openApp({ server, fromFile: true });
  await page.getByText("Explore Demo").tap();
  await page.getByText("OK", { exact: true }).tap();
  await page.getByText("Springfield").tap();
  await page.getByText("Fan Mode").waitFor();
  expect(complaints).toEqual([]);
});

test("a reload doesn't open the link from an e-mail again, and the user is still signed in", async () => {
  const { page } = await openApp({ server, signedIn: true, query: "?reset_password_code=old" });
  await page.getByText("This link has expired.").first().waitFor();
  await page.reload();
  await page.getByText("Sales Floor").waitFor();
});
