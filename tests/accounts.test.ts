/** Tests signing in and out, and that nothing secret of a user stays on the phone. */
import { mkdtemp, readdir, readFile, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { findFeature } from "local_server/devices/device";
import { pictures } from "local_server/media";
import { expect, inject, onTestFinished, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";
import { startIPhone } from "./support/startIPhone";
import { useServer } from "./support/useServer";

useBrowser();
const server = await useServer();

async function createProfile() {
  const profile = await mkdtemp(join(tmpdir(), "orvela-profile-"));
  onTestFinished(() => rm(profile, { recursive: true }));
  return profile;
}

/** Returns the names of those `contents` that appear in any file of the folder. */
async function findTraces(folder: string, contents: Record<string, string | Buffer>) {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  const files = entries.filter((entry) => entry.isFile());
  const texts = await Promise.all(files.map(({ parentPath, name }) => readFile(join(parentPath, name))));
  return Object.keys(contents).filter((name) => texts.some((text) => text.includes(contents[name])));
}

test("after a log-out, no door code, passcode, key or camera picture is left on the phone's disk", async () => {
  const doorCode = "73950164";
  const passcode = "40816273";
  Object.assign(server.findDevice(31).codes?.[0] ?? {}, { code: doorCode });
  const thermostat = findFeature(server.findDevice(11), "vantor");
  Object.assign(thermostat?.fields.pin_access ?? {}, { pin_passcode: passcode });
  const account = server.admitPhone();
  const { asHost } = await startIPhone({ stored: { ...account, auth_type: "none", pin_number: "4711" } });
  const profile = await createProfile();
  const { page } = await openApp({ ...asHost, profile });

  const camera = page.locator("[data-component-name=DeviceTile]", { hasText: "Door Camera" });
  await camera.getByText("Show Video").tap();
  await page.locator("[data-is-playing=true]").waitFor();
  await page.waitForTimeout(1000);
  await page.keyboard.press("Escape");
  await page.getByText("Front Door").tap();
  await page.getByText("Set User Codes").tap();
  await page.getByText("Manager").tap();
  await expect.poll(() => page.getByLabel("Code", { exact: true }).inputValue()).toBe(doorCode);

  await page.evaluate('Dispatch("APP_LOG_OUT")');
  await page.getByText("Explore Demo").waitFor();
  await page.context().close();
  const traces = await findTraces(profile, {
    "the app itself": "Explore Demo",
    "a door code": doorCode,
    "a passcode": passcode,
    "the phone's key": account.api_key,
    ...Object.fromEntries(pictures.map((picture, i) => [`picture ${i}`, Buffer.from(picture.slice(-200))])),
  });
  expect(traces).toEqual(["the app itself"]);
});

test("after signing out or in, the browser's other tabs do the same", async () => {
  const { page, complaints } = await openApp({ server, signedIn: true });
  await page.getByText("Sales Floor").waitFor();
  const other = await page.context().newPage();
  await other.goto(inject("app").address);
  await other.getByText("Sales Floor").waitFor();

  await page.evaluate('Dispatch("APP_LOG_OUT")');
  await other.getByText("Explore Demo").waitFor();
  server.requests.length = 0;
  // Waits longer than the second after which a tab stores its session cache, to show that none is stored after the
  // sign-out.
  await page.waitForTimeout(1500);
  expect(await page.evaluate(() => Object.keys(localStorage).sort())).toEqual([
    "auth_type",
    "host",
    "locale",
  ]);
  expect(server.requests).toEqual([]);

  const next = server.admitPhone();
  await page.evaluate(`Dispatch("APP_LOG_IN", "${next.mobile_id}", "${next.api_key}")`);
  await other.getByText("Sales Floor").waitFor();
  expect(server.requests.every(({ headers }) => headers["x-apikey"] === next.api_key)).toBe(true);
  expect(complaints).toEqual([]);
});

test("signing in works even if the browser's storage is full", async () => {
  const fillStorage = `
    for (let size = 2 ** 23; size >= 1; size /= 2)
      try {
        localStorage.setItem(size, "x".repeat(size));
      } catch {}
  `;
  const { page, complaints } = await openApp({ server, hostScript: fillStorage });
  await page.getByRole("button", { name: "Log In" }).tap();
  await page.getByRole("textbox", { name: "Username" }).fill(server.account.login);
  await page.getByRole("textbox", { name: "Password" }).fill(server.account.password);
  await page.getByRole("button", { name: "Submit" }).tap();
  await page.getByText("Sales Floor").waitFor();
  expect(complaints).toEqual([]);
});
