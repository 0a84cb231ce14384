// The built app as phones run it, signed in to a local server, beside the least that its stack allows.
import { chromium } from "playwright-core";
import { loadModule } from "../load_module.mjs";
import { findChromium } from "../prepare.mjs";

/** Phones load the page from `file:`, whose code is compiled by the page's thread: the one that is measured. */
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
  const browser = await launchBrowser();

  return {
    server,
    startLocalServer,
    app: app.address,
    floor: floor.address,
    credentials: server.admitPhone(),
    takePhone: (stored) => takePhone(browser, stored),
    /** In place of the account's buildings. */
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

/** A phone that has never seen a page, with what it has stored: a context of the browser shares nothing with others. */
export async function takePhone(browser, stored = {}) {
  const phone = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
  });
  await phone.addInitScript((values) => Object.assign(localStorage, values), stored);
  return phone;
}
