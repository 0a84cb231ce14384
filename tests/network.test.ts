import { findFeature } from "local_server/devices/device";
import type { Page, Route } from "playwright-core";
import { expect, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";
import { moveBehindSlowLine } from "./support/slowLine";
import { useServer } from "./support/useServer";

useBrowser();
const server = await useServer();

test("without a network, a message replaces the dashboard until the connection is back", async () => {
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

test.each([
  { act: "a new setpoint", doIt: turnHeatUp, end: "set_setpoints", sent: { body: { heat: 71, cool: 75 } } },
  {
    act: "a log-out",
    doIt: (page: Page) => page.evaluate('Dispatch("APP_LOG_OUT")'),
    end: "/mobile/session",
    sent: { method: "DELETE" },
  },
])("$act reaches the server even if the page is closed at once", async ({ doIt, end, sent }) => {
  // Slows the connection down, so that the page closes before the app's request has been sent.
  const leaveSlowLine = await moveBehindSlowLine(server);
  const { page } = await openApp({ server, signedIn: true });
  await page.getByText("Sales Floor").waitFor();
  server.requests.length = 0;
  await doIt(page);
  await page.close();
  await expect.poll(() => server.requests.filter(({ path }) => path.endsWith(end))).toMatchObject([sent]);
  leaveSlowLine();
});

test("if the connection is lost during a change, a message says so, and the tile then shows the thermostat's state", async () => {
  const { page } = await openApp({ server, signedIn: true });
  const tile = await turnHeatUp(page);
  Object.assign(findFeature(server.findDevice(11), "thermostat")?.fields ?? {}, { setpoint_heat: 66 });
  await page.context().setOffline(true);
  await page.getByText("it isn't known whether your change got through").first().waitFor();
  await page.context().setOffline(false);
  await tile.getByText("66°").waitFor({ timeout: 10_000 });
});

/** Changes a setpoint from 70 to 71 on a tile. The app sends the change only after a short delay. */
async function turnHeatUp(page: Page) {
  const tile = page.locator("[data-component-name=DeviceTile]", { hasText: "Sales Floor" });
  await tile.getByText("70°").tap();
  await tile.getByLabel("up", { exact: true }).tap();
  await tile.getByText("71°").waitFor();
  return tile;
}

test.each<[string, (request: Route) => Promise<void>]>([
  ["doesn't arrive", (request) => request.abort()],
  [
    "is replaced by the log-in page of a public Wi-Fi",
    (request) => request.fulfill({ body: "<p>Hello</p>" }),
  ],
])("a page whose code %s offers a restart, and opens once the code loads", async (_trouble, answer) => {
  const { page } = await openApp({ server });
  await page.getByText("Explore Demo").waitFor();
  await page.clock.install();
  await page.route(/SignInPage/, answer);
  await page.reload();
  await page.getByText("Log In").click();
  await page.clock.runFor(31_000);
  await page.getByText("Restart the App").waitFor();
  await page.unrouteAll();
  await page.clock.runFor(8000);
  await page.getByPlaceholder("Username").waitFor();
});
