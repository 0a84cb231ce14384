// The built app as a slow phone runs it, signed in to a local server, beside the least that its stack allows.
import { cpus } from "node:os";
import { chromium } from "playwright-core";
import { loadModule } from "./load_module.mjs";
import { findChromium } from "./prepare.mjs";

const SLOWDOWN = 4;
/** Phones load the page from `file:`, whose code is compiled by the page's thread: the only one that is slowed down. */
const COMPILE_IN_PAGE = "--disable-features=ScriptStreaming,BackgroundResourceFetch";

/** Both pages show their tiles so. */
export const TILE = "[data-tile-type]";

export async function startLaboratory() {
  const { serveApp } = await loadModule("tests/support/serveApp.ts");
  const { startLocalServer } = await loadModule("packages/local_server/src/server.ts");
  const app = await serveApp();
  const floor = await serveApp({ args: ["scripts/bench/floor", "--base=./"] });
  await Promise.all([app.built, floor.built]);
  const server = await startLocalServer();
  const [mixedBuilding] = server.account.buildings;

  return {
    server,
    app: app.address,
    floor: floor.address,
    credentials: server.admitPhone(),
    /** One of each kind of device, in place of the account's buildings. */
    moveToMixedBuilding() {
      server.account.buildings = [mixedBuilding];
    },
    /** In place of the account's buildings. */
    moveToLargeBuilding(deviceCount) {
      server.account.buildings = [];
      server.addLargeBuilding(deviceCount);
    },
    async close() {
      await Promise.all([server.close(), app.close(), floor.close()]);
    },
  };
}

/** A phone that has never seen a page, with what it has stored. Runs `script` in each page before the page's own. */
export async function takePhone(stored = {}, { script = () => {}, browserOptions = [] } = {}) {
  const args = [COMPILE_IN_PAGE, ...browserOptions];
  const browser = await chromium.launch({ executablePath: findChromium(), args });
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
  });
  await context.addInitScript((values) => Object.assign(localStorage, values), stored);
  await context.addInitScript(script);
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
  return { page, devTools, close: () => browser.close() };
}

/** Waits until the machine has little else to do, but not for ever. Gives how busy it still is, from 0 to 1. */
export async function waitForQuiet(patience = 5_000) {
  const end = Date.now() + patience;
  let load = await measureLoad();
  while (load > 0.3 && Date.now() < end) load = await measureLoad();
  return load;
}

async function measureLoad() {
  const read = () => cpus().map(({ times }) => [times.idle, Object.values(times).reduce((a, b) => a + b)]);
  const before = read();
  await new Promise((done) => setTimeout(done, 500));
  const after = read();
  const sum = (column) => after.reduce((total, times, i) => total + times[column] - before[i][column], 0);
  return 1 - sum(0) / sum(1);
}

export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
