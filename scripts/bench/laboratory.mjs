// Provides what the benchmarks need: the built app, a local server for it, and the "floor" that they compare the app
// with. The floor is a page that renders 300 plain tiles and does nothing else.
import { chromium } from "playwright-core";
import { loadModule } from "../load_module.mjs";
import { findChromium } from "../prepare.mjs";

/**
 * Makes Chromium compile scripts on the page's main thread, so that the benchmarks measure this too. Phones also
 * compile the app on the main thread, since they load it from a file.
 */
const COMPILE_IN_PAGE = "--disable-features=ScriptStreaming,BackgroundResourceFetch";

/** Selects the tiles, both in the app and in the page that it is compared with. */
export const TILE = "[data-tile-type]";

export async function startLaboratory() {
  const { serveApp } = await loadModule("tests/support/serveApp.ts");
  const { startLocalServer } = await loadModule("packages/local_server/src/server.ts");
  const app = await serveApp();
  const floor = await serveApp({ args: ["scripts/bench/floor", "--base=./"] });
  await Promise.all([app.built, floor.built]);
  const server = await startLocalServer();
  const browser = await launchBrowser();

  return {
    server,
    startLocalServer,
    app: app.address,
    floor: floor.address,
    credentials: server.admitPhone(),
    takePhone: (stored) => takePhone(browser, stored),
    /** Replaces the account's buildings with a single one that has `deviceCount` thermostats. */
    moveToLargeBuilding(deviceCount) {
      server.account.buildings = [];
      server.addLargeBuilding(deviceCount);
    },
    async close() {
      await Promise.all([browser.close(), server.close(), app.close(), floor.close()]);
    },
  };
}

export function launchBrowser(options = []) {
  return chromium.launch({ executablePath: findChromium(), args: [COMPILE_IN_PAGE, ...options] });
}

/** Opens a browser context with an empty cache, and with the given values in its `localStorage`. */
export async function takePhone(browser, stored = {}) {
  const phone = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
  });
  await phone.addInitScript((values) => Object.assign(localStorage, values), stored);
  return phone;
}
