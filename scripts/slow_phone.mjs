// The built app as a slow phone runs it, signed in to a local server with one large building.
import { chromium } from "playwright-core";
import { runnerImport } from "vite";
import { findChromium, root } from "./prepare.mjs";

const SLOWDOWN = 4;

export async function startSlowPhone({ deviceCount = 200 } = {}) {
  process.env.NODE_ENV = "production";
  const load = async (path) => {
    const config = { configFile: false, root, resolve: { tsconfigPaths: true } };
    return (await runnerImport(`${root}${path}`, config)).module;
  };
  const { serveApp } = await load("tests/support/serveApp.ts");
  const { startLocalServer } = await load("packages/local_server/src/server.ts");
  const app = await serveApp();
  const server = await startLocalServer();
  server.account.buildings = [];
  server.addLargeBuilding(deviceCount);
  server.account.phones.push({ phone_id: "7001", api_key: "key", name: "Phone", platform: "browser" });

  const browser = await chromium.launch({ executablePath: findChromium() });
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
  });
  await context.addInitScript((values) => Object.assign(localStorage, values), {
    host: server.address,
    mobile_id: "7001",
    api_key: "key",
  });

  return {
    server,
    /** A new page that shows the dashboard. */
    async openDashboard() {
      const page = await context.newPage();
      const devTools = await context.newCDPSession(page);
      await devTools.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
      await page.goto(app.address);
      await page.getByText("Room 1", { exact: true }).waitFor();
      return page;
    },
    async close() {
      await browser.close();
      await server.close();
      await app.close();
    },
  };
}

/** Events of a trace in which the page's own code runs; some lie within others. */
const SCRIPT_EVENTS = ["EvaluateScript", "v8.callFunction", "BlinkScheduler_PerformMicrotaskCheckpoint"];

/** Processor time, in ms, of the page's scripts while `action` runs: other work of the machine doesn't count. */
export async function measureScript(page, action) {
  const browser = page.context().browser();
  await browser.startTracing(page, { categories: ["devtools.timeline", "toplevel", "v8"] });
  await action();
  const { traceEvents } = JSON.parse(await browser.stopTracing());
  const runs = traceEvents.filter(({ name, tdur }) => tdur && SCRIPT_EVENTS.includes(name));
  let total = 0;
  let end = 0;
  for (const { ts, dur, tdur } of runs.sort((a, b) => a.ts - b.ts)) {
    if (ts < end) continue;
    end = ts + dur;
    total += tdur;
  }
  return total / 1000;
}
