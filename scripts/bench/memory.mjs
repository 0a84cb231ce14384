// Checks that closed pages leave nothing behind: no memory, no event listeners, and no camera that is still streaming.
import { launchBrowser, takePhone } from "./laboratory.mjs";

/** Turns off the just-in-time compilers of Chromium. Their machine code would be counted as memory of the page. */
const WITHOUT_TRANSLATION = "--js-flags=--no-opt --no-maglev --no-sparkplug";

const places = [
  { name: "a thermostat", visits: 50, visit: visitThermostat },
  { name: "a camera", visits: 30, visit: (page) => watch(page, "Door Camera"), isCamera: true },
  { name: "an HD camera", visits: 30, visit: (page) => watch(page, "Street Camera"), isCamera: true },
];

/** Measures the pages in `places` at the same time, because none of their figures depends on speed. */
export async function measure(laboratory) {
  const browser = await launchBrowser([WITHOUT_TRANSLATION]);
  const figures = await Promise.all(places.map((place) => measurePlace(laboratory, browser, place)));
  await browser.close();
  return Object.assign({}, ...figures);
}

async function measurePlace({ app, startLocalServer }, browser, { name, visits, visit, isCamera }) {
  const server = await startLocalServer();
  const phone = await takePhone(browser, server.admitPhone());
  const page = await phone.newPage();
  const devTools = await phone.newCDPSession(page);
  await devTools.send("Performance.enable");
  await page.goto(app);
  const visitOften = async (times) => {
    for (let count = 0; count < times; count += 1) {
      await visit(page);
      await page.keyboard.press("Escape");
      await page.locator('#current-route[data-pathname="/app/home"]').waitFor({ state: "attached" });
    }
  };
  // Doesn't measure the first visits, since they load code and fill caches. This memory isn't a leak.
  await visitOften(10);
  const before = await weigh(page, devTools);
  server.requests.length = 0;
  await visitOften(visits);
  const after = await weigh(page, devTools);
  await phone.close();
  await server.close();

  const figures = {
    [`Memory after ${visits} visits to ${name}`]: {
      value: 100 * (after.JSHeapUsedSize / before.JSHeapUsedSize - 1),
    },
    [`Listeners left by ${name}`]: { value: after.JSEventListeners - before.JSEventListeners },
  };
  if (isCamera) {
    const countErrors = (path) =>
      Math.abs(server.requests.filter((request) => path.test(request.path)).length - visits);
    figures[`Feeds of ${name} opened or stopped too often, or not at all`] = {
      value: countErrors(/(jpeg|hd)_url$/) + countErrors(/^\/feeds\/Stop|\/stop$/),
    };
  }
  return figures;
}

async function visitThermostat(page) {
  await page.getByText("Sales Floor", { exact: true }).tap();
  await page.locator('#current-route[data-pathname="/app/devices/details"]').waitFor({ state: "attached" });
  await page.getByText("Fan Mode").waitFor();
}

async function watch(page, name) {
  await page.locator("[data-tile-type]", { hasText: name }).getByText("Show Video").tap();
  await page.locator("[data-is-playing=true]").waitFor();
  await page.getByText(/^Loading/).waitFor({ state: "detached" });
}

async function weigh(page, devTools) {
  await page.waitForTimeout(3000);
  for (let round = 0; round < 3; round += 1) await devTools.send("HeapProfiler.collectGarbage");
  const { metrics } = await devTools.send("Performance.getMetrics");
  return Object.fromEntries(metrics.map(({ name, value }) => [name, value]));
}
