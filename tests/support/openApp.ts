/** Opens the built app in a browser, as a phone or a desktop, signed in or not. */
import type { LocalServer } from "local_server/server";
import { type BrowserContextOptions, chromium, type Page } from "playwright-core";
import { afterAll, afterEach, beforeAll, inject, onTestFinished } from "vitest";

export const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
};
export const desktop: BrowserContextOptions = { viewport: { width: 1280, height: 800 } };

interface OpenOptions {
  /** Another build. The default is the commercial edition. */
  app?: { folder: string; address: string };
  device?: BrowserContextOptions;
  /** The local server. Without one the app has no service. */
  server?: LocalServer;
  /** Starts with stored credentials. */
  signedIn?: boolean;
  /** Further values that the phone has stored. */
  stored?: Record<string, string>;
  query?: string;
  /** A script that runs before the page's own ones, such as a native host's interface. */
  hostScript?: string;
  /** Loads the page from a file, as native hosts do. */
  fromFile?: boolean;
  /** The folder for the browser's profile. Its files are complete once the browser context is closed. */
  profile?: string;
}

export interface App {
  page: Page;
  /** Uncaught errors and console errors so far. */
  complaints: string[];
  /** The route that the app shows. */
  route: () => Promise<string | null>;
}

const launchOptions = { executablePath: process.env.CHROMIUM };
let browser: Awaited<ReturnType<typeof chromium.launch>>;

/** Starts the browser. Call it once at the top of a test file. */
export function useBrowser() {
  // No time limit, since the first test file waits until the app is built.
  beforeAll(async () => {
    const page = await fetch(inject("app").address);
    if (!page.ok) throw new Error(await page.text());
    browser = await chromium.launch(launchOptions);
  }, 0);
  // Open pages would slow down the next test.
  afterEach(() => Promise.all(browser.contexts().map((context) => context.close())));
  afterAll(() => browser.close());
}

export async function openApp(options: OpenOptions = {}): Promise<App> {
  const { device = phone, server, signedIn, stored = {}, query = "", hostScript, fromFile } = options;
  const { folder, address } = options.app ?? inject("app");
  const context = options.profile
    ? await openProfile(options.profile, device)
    : await browser.newContext(device);
  const values = { ...stored };
  if (server) Object.assign(values, signedIn ? server.admitPhone() : { host: server.address });
  await context.addInitScript((values) => {
    if (sessionStorage.getItem("prepared")) return;
    sessionStorage.setItem("prepared", "true");
    for (const [key, value] of Object.entries(values)) localStorage.setItem(key, value);
  }, values);

  if (hostScript) await context.addInitScript(hostScript);

  const page = await context.newPage();
  const complaints: string[] = [];
  page.on("pageerror", (error) => complaints.push(String(error)));
  page.on("console", (message) => message.type() === "error" && complaints.push(message.text()));
  await page.goto((fromFile ? `file://${folder}/index.html` : address) + query);
  return { page, complaints, route: () => page.locator("#current-route").getAttribute("data-pathname") };
}

async function openProfile(folder: string, device: BrowserContextOptions) {
  const context = await chromium.launchPersistentContext(folder, { ...launchOptions, ...device });
  onTestFinished(() => context.close());
  return context;
}
