import { type LocalServer, startLocalServer } from "local_server/server";
import { afterEach, beforeEach, expect, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";

useBrowser();

let server: LocalServer;
beforeEach(async () => {
  server = await startLocalServer();
});
afterEach(() => server.close());

const sentChanges = () => server.requests.filter(({ path }) => path.endsWith("/set_setpoints"));

async function openDashboard() {
  const app = await openApp({ server, signedIn: true });
  const { page } = app;
  const tile = page.locator('[data-component-name="DeviceTile"]', { hasText: "Sales Floor" });
  await tile.waitFor();
  await page.evaluate(`
    holds = 0;
    Dispatch.on("DISABLE_LOCATION_POLLING", () => { holds += 1; });
    Dispatch.on("ENABLE_LOCATION_POLLING", () => { holds -= 1; });
  `);
  async function stepUp() {
    await tile.getByRole("button", { name: "up" }).tap();
    await page.clock.runFor(100);
  }
  return {
    ...app,
    tile,
    /** How many parts of the app keep location polling off. */
    countHolds: () => page.evaluate("holds"),
    /** Goes one degree up. Time stands still from here on, but for the moment that each tap needs. */
    async beginEdit() {
      await page.clock.install();
      await page.clock.pauseAt(Date.now() + 10_000);
      await tile.getByText("HEAT").tap();
      await page.clock.runFor(100);
      await stepUp();
    },
    stepUp,
  };
}

test("twenty quick taps on a tile are one request, two seconds after the last, and hold after a reload", async () => {
  const { page, tile, beginEdit, stepUp, countHolds, complaints } = await openDashboard();
  await beginEdit();
  for (let shown = 72; shown <= 90; shown += 1) {
    await stepUp();
    expect(await tile.textContent()).toContain(`${shown}°`);
  }
  await page.clock.runFor(1800);
  expect(sentChanges()).toEqual([]);
  await page.clock.resume();
  await expect.poll(sentChanges).toHaveLength(1);
  expect(sentChanges()[0].body).toEqual({ heat: 90, cool: 93 });

  // The server works on in the background; the tile rests until that is done.
  const { features } = server.findDevice(11);
  await expect.poll(() => features.map(({ fields }) => fields.setpoint_heat)).toContain(90);
  await page.locator('[aria-busy="true"]').waitFor({ state: "detached" });
  expect(await tile.textContent()).toContain("90°HEAT93°COOL");
  expect(await countHolds()).toBe(0);

  await page.reload();
  await expect.poll(() => tile.textContent()).toContain("90°HEAT93°COOL");
  expect(sentChanges()).toHaveLength(1);
  expect(complaints).toEqual([]);
});

test("a change made just before leaving the dashboard is sent", async () => {
  const { page, beginEdit } = await openDashboard();
  await beginEdit();
  await page.getByText("Stock Room", { exact: true }).tap();
  await page.clock.runFor(1000);
  await page.locator('[data-component-name="ThermostatDetailsHeader"]').waitFor();
  expect(sentChanges()).toEqual([]);
  await page.clock.resume();
  await expect.poll(sentChanges).toHaveLength(1);
  expect(sentChanges()[0].body).toEqual({ heat: 71, cool: 75 });
});

test("a thermostat's page goes on from a change that was just made on its tile", async () => {
  const { page, beginEdit, countHolds, complaints } = await openDashboard();
  await beginEdit();
  await page.getByText("Sales Floor", { exact: true }).tap();
  await page.clock.runFor(1000);
  const slider = (name: string) => page.locator('[data-component-name="PrecisionSlider"]', { hasText: name });
  await slider("Heat To").getByText("71°").waitFor();
  await slider("Cool To").getByRole("button", { name: "up" }).tap();
  await page.clock.resume();
  await expect.poll(() => sentChanges().at(-1)?.body).toEqual({ heat: 71, cool: 76 });
  await expect.poll(countHolds).toBe(0);
  expect(sentChanges()).toHaveLength(2);
  expect(complaints).toEqual([]);
});

test("a change made just before leaving the thermostat's page is sent", async () => {
  const { page, tile, countHolds, complaints } = await openDashboard();
  await tile.getByText("Sales Floor").tap();
  const heat = page.locator('[data-component-name="PrecisionSlider"]', { hasText: "Heat To" });
  await heat.getByRole("button", { name: "up" }).tap();
  await heat.getByText("71°").waitFor();
  await page.getByRole("button", { name: "Back" }).tap();
  await expect.poll(sentChanges).toHaveLength(1);
  expect(sentChanges()[0].body).toEqual({ heat: 71, cool: 75 });
  await tile.getByText("71°").waitFor();
  await expect.poll(countHolds).toBe(0);
  expect(complaints).toEqual([]);
});

test("a change that is under way at log-out is dropped", async () => {
  const { page, beginEdit, route } = await openDashboard();
  await beginEdit();
  await page.evaluate('Dispatch("APP_LOG_OUT")');
  await page.clock.runFor(3000);
  await expect.poll(route).not.toBe("/app/home");
  expect(sentChanges()).toEqual([]);
});

test.each([
  ["is refused", { error: 422, message: "The thermostat is locked." }, "The thermostat is locked."],
  ["gets no answer", "never", "Request timed out."],
  ["is lost on the way", "drop", "Unknown Error."],
] as const)(
  "a change that %s ends in a message, the setpoints from before and a page that works",
  async (_, misbehaviour, message) => {
    const { page, tile, countHolds } = await openDashboard();
    await page.clock.install();
    await tile.getByText("Sales Floor").tap();
    const heat = page.locator('[data-component-name="PrecisionSlider"]', { hasText: "Heat To" });
    const changeTo71 = async () => {
      await heat.getByRole("button", { name: "up" }).tap();
      await heat.getByText("71°").waitFor();
      await page.clock.runFor(2000);
    };

    const recover = server.misbehave("set_setpoints", misbehaviour);
    await changeTo71();
    await expect.poll(sentChanges).not.toEqual([]);
    if (misbehaviour === "never") await page.clock.runFor(30_000);
    await page.getByText(message).first().waitFor();
    await expect.poll(countHolds).toBe(0);
    // The next poll tells what the thermostat has.
    await page.evaluate('Dispatch("LOCATION_POLL_TIMER")');
    await heat.getByText("70°").waitFor();

    recover();
    server.requests.length = 0;
    await changeTo71();
    await expect.poll(sentChanges).toHaveLength(1);
    await page.getByText("Setting heat to 71").waitFor({ state: "detached" });
    expect(await heat.textContent()).toContain("71°");
    await page.getByRole("button", { name: "Back" }).tap();
    await tile.getByText("71°").waitFor();
    expect(await countHolds()).toBe(0);
  },
);

test("a late reply from before the change doesn't bring the old setpoint back", async () => {
  const [salesFloor] = server.account.buildings[0].devices;
  salesFloor.details = {};
  const { page, tile } = await openDashboard();
  await page.clock.install();
  let isOldReplyIn = false;
  await page.route(/\/devices\/11$/, async (route) => {
    const oldReply = await route.fetch();
    await expect.poll(sentChanges).toHaveLength(1);
    await page.getByText("Setting heat to 71 and cool to 75").waitFor({ state: "detached" });
    await route.fulfill({ response: oldReply });
    isOldReplyIn = true;
  });
  await tile.getByText("Sales Floor").tap();
  const heat = page.locator('[data-component-name="PrecisionSlider"]', { hasText: "Heat To" });
  await heat.waitFor();
  await page.evaluate('Dispatch("LOCATION_POLL_TIMER")');
  await heat.getByRole("button", { name: "up" }).tap();
  await heat.getByText("71°").waitFor();
  await page.clock.runFor(2000);

  await expect.poll(() => isOldReplyIn).toBe(true);
  await page.waitForTimeout(200);
  expect(await heat.textContent()).toContain("71°");
});
