import { type LocalServer, startLocalServer } from "local_server/server";
import { afterAll, beforeAll, expect, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";

useBrowser();

let server: LocalServer;
beforeAll(async () => {
  server = await startLocalServer();
});
afterAll(() => server.close());

test("without a network the dashboard says so, and comes back by itself", async () => {
  const { page, route } = await openApp({ server, signedIn: true });
  await page.clock.install();
  await page.reload();
  await expect.poll(route).toBe("/app/home");
  const dashboard = page.locator("main:not([data-component-prop-name=InternetRequiredPage])");
  await dashboard.waitFor();

  await page.context().setOffline(true);
  await page.clock.runFor(11_000);
  await page.getByText("We are unable to communicate").waitFor();
  expect(await route()).toBe("/app/home");

  await page.context().setOffline(false);
  await page.clock.runFor(3000);
  await dashboard.waitFor();
});

test("a page whose code doesn't arrive says so, and opens as soon as it comes", async () => {
  const { page } = await openApp({ server });
  await page.getByText("Explore Demo").waitFor();
  await page.clock.install();
  await page.route(/SignInPage/, (request) => request.abort());
  await page.reload();
  await page.getByText("Log In").click();
  await page.clock.runFor(31_000);
  await page.getByText("Restart the App").waitFor();
  await page.unrouteAll();
  await page.clock.runFor(8000);
  await page.getByPlaceholder("Username").waitFor();
});
