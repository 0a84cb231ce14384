// Whether pages that were closed leave something behind.
import { takePhone } from "../slow_phone.mjs";

const VISITS = 50;
/** The browser goes on translating what runs often, and that room is no part of the figure. */
const WITHOUT_TRANSLATION = "--js-flags=--no-opt --no-maglev --no-sparkplug";

export async function measure({ app, credentials, moveToLargeBuilding }) {
  moveToLargeBuilding(20);
  const { page, devTools, close } = await takePhone(credentials, { browserOptions: [WITHOUT_TRANSLATION] });
  await devTools.send("Performance.enable");
  await page.goto(app);
  // The first visits load code and fill what is kept for the next ones.
  await visitThermostat(page, 10);
  const before = await weigh(page, devTools);
  await visitThermostat(page, VISITS);
  const after = await weigh(page, devTools);
  await close();
  return [
    {
      figure: `Memory after ${VISITS} visits to a thermostat`,
      value: 100 * (after.JSHeapUsedSize / before.JSHeapUsedSize - 1),
      unit: " % more",
      limit: 5,
    },
    {
      figure: "Listeners that they leave",
      value: after.JSEventListeners - before.JSEventListeners,
      unit: "",
      limit: 0,
    },
  ];
}

async function visitThermostat(page, times) {
  for (let visit = 0; visit < times; visit += 1) {
    await page.getByText("Room 1", { exact: true }).tap();
    await page.locator('#current-route[data-pathname="/app/devices/details"]').waitFor({ state: "attached" });
    await page.getByText("Fan Mode").waitFor();
    await page.keyboard.press("Escape");
    await page.locator('#current-route[data-pathname="/app/home"]').waitFor({ state: "attached" });
  }
}

async function weigh(page, devTools) {
  await page.waitForTimeout(3000);
  for (let round = 0; round < 3; round += 1) await devTools.send("HeapProfiler.collectGarbage");
  const { metrics } = await devTools.send("Performance.getMetrics");
  return Object.fromEntries(metrics.map(({ name, value }) => [name, value]));
}
