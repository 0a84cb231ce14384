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
  /** The build of the app to open, by default the commercial edition. */
  app?: { folder: string; address: string };
  device?: BrowserContextOptions;
  /** The local server that the app uses. Omit it if `hostScript` stores the server's address. */
  server?: LocalServer;
  /** Whether the phone is already signed in to `server`. */
  signedIn?: boolean;
  /** Values in the phone's storage, in addition to those for the server and the sign-in. */
  stored?: Record<string, string>;
  query?: string;
  /** A script that runs before those of the app. It can simulate the interface of a native host. */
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
  /** Returns the path of the page that the app shows, such as "/app/home". */
  route: () => Promise<string | null>;
}

const launchOptions = { executablePath: process.env.CHROMIUM };
let browser: Awaited<ReturnType<typeof chromium.launch>>;

/** Starts the browser. Call it once at the top of a test file. */
export function useBrowser() {
  // No time limit, because the first test file has to wait for the build of the app.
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
