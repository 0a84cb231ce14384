import { describe, expect, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";
import { androidHost } from "./support/phoneHosts";
import { startIPhone } from "./support/startIPhone";
import { useServer } from "./support/useServer";

useBrowser();
const server = await useServer();

const lockedPhone = () => ({ ...server.admitPhone(), auth_type: "pin", pin_number: "4711" });

test("on Android, a link that opens the app doesn't unlock it", async () => {
  server.misbehave("vantor_reset_password", "never");
  const { page, route, complaints } = await openApp({
    query: "?platform=android&reset_password_code=x&transfer_account_code=y",
    hostScript: androidHost({ stored: lockedPhone() }),
  });
  await expect.poll(route).toBe("/reset-password");
  await page.keyboard.press("Escape");
  await page.evaluate("PlatformInterface.triggerBackButton()");
  expect(await route()).toBe("/pin-entry/validate");

  await page.clock.install();
  await page.evaluate("PlatformInterface.triggerAppPause()");
  await page.clock.fastForward(61_000);
  await page.evaluate("PlatformInterface.triggerAppResume()");
  await expect.poll(route).toBe("/pin-entry/validate");
  expect(server.requests.every(({ headers }) => headers["x-appversion"] === "9.9")).toBe(true);
  expect(complaints).toEqual([]);
});

test("the app lock doesn't interrupt a password reset by link, but asks for the PIN after a visit to the demo", async () => {
  server.account.resetCodes.set("pear-9", server.account);
  const stored = lockedPhone();
  const { page, route, complaints } = await openApp({
    query: "?platform=android&reset_password_code=pear-9",
    hostScript: androidHost({ stored }),
  });
  const leaveForMinutes = async () => {
    await page.evaluate("PlatformInterface.triggerAppPause()");
    await page.clock.fastForward(120_000);
    await page.evaluate("PlatformInterface.triggerAppResume()");
  };
  const password = page.getByRole("textbox", { name: "New Password" });
  await password.fill("harvest-42");
  await page.clock.install();
  await leaveForMinutes();
  expect([await route(), await password.inputValue()]).toEqual(["/reset-password", "harvest-42"]);
  await page.getByRole("textbox", { name: "Confirm Password" }).fill("harvest-42");
  await page.getByRole("button", { name: "Reset Password" }).tap();

  await page.getByText("Explore Demo").tap();
  await page.getByText("OK", { exact: true }).tap();
  await page.getByText("OK", { exact: true }).waitFor({ state: "hidden" });
  await page.evaluate("PlatformInterface.triggerBackButton()");
  await page.getByText("Enter your PIN").waitFor();
  expect(complaints).toEqual([]);

  await page.evaluate('Dispatch("APP_RESET_PASSWORD_CODE", "pear-9")');
  await page.getByText("This link has expired.").first().waitFor();
  await leaveForMinutes();
  await page.getByText("Enter your PIN").waitFor();
  const kept = await page.evaluate(() => JSON.parse(sessionStorage.getItem("phone") ?? "{}"));
  expect(kept).toMatchObject({ api_key: stored.api_key, pin_number: expect.stringContaining(":") });
});

test("refreshing the building doesn't close the lock page if the app is locked meanwhile", async () => {
  const { page, route } = await openApp({
    query: "?platform=android",
    hostScript: androidHost({ stored: lockedPhone() }),
  });
  await page.clock.install();
  await expect.poll(route).toBe("/pin-entry/validate");
  await page.evaluate('Dispatch("VALIDATE_PIN", "4711")');
  await page.getByText("Sales Floor").first().waitFor();

  server.misbehave("GET /mobile/houses/1", { late: 1000 });
  const refreshed = page.waitForResponse(/houses\/1$/);
  await page.evaluate('Dispatch("REFRESH_LOCATION_AND_RETURN_TO_DASHBOARD")');
  await page.evaluate("PlatformInterface.triggerAppPause()");
  // Sets the clock forward without running any timers, since the request for the building would otherwise time out.
  await page.clock.setSystemTime(Date.now() + 61_000);
  await page.evaluate("PlatformInterface.triggerAppResume()");
  await expect.poll(route).toBe("/pin-entry/validate");
  await refreshed;
  await page.waitForTimeout(1000);
  expect(await route()).toBe("/pin-entry/validate");
});

test("for old web views, PIN keys have no focus outline, styles avoid `:is`, and the menu hides tiles from screen readers", async () => {
  const { page, complaints } = await openApp({
    query: "?platform=android",
    hostScript: androidHost({ stored: lockedPhone() }),
  });
  await page.getByText("Enter your PIN").waitFor();
  // Simulates Chrome before version 90, which shows a focus outline after a tap. On the PIN keypad the outline would
  // reveal the digit that was just entered.
  await page.addStyleTag({ content: ":focus { outline: auto }" });
  const digit = page.getByRole("button", { name: "4", exact: true });
  await digit.tap();
  expect(await digit.evaluate((key) => getComputedStyle(key).outlineStyle)).toBe("none");
  await page.evaluate('Dispatch("VALIDATE_PIN", "4711")');
  await page.getByText("HEATING").waitFor();
  const rules = await page.evaluate(() =>
    [...document.styleSheets].flatMap(({ cssRules }) => [...cssRules].map(({ cssText }) => cssText)),
  );
  expect(rules.length).toBeGreaterThan(20);
  // Chrome before version 88 ignores style rules with `:is` or `:where`.
  expect(rules.filter((rule) => /:(is|where)\(/.test(rule))).toEqual([]);

  const covered = page.getByRole("button", { name: "Store Sign" });
  expect(await covered.count()).toBe(1);
  await page.getByRole("button", { name: "Menu" }).tap();
  await expect.poll(() => covered.count()).toBe(0);
  expect(complaints).toEqual([]);
});

test("a log-out during a long-running request reaches the server, even if the page was loaded from a file", async () => {
  server.work.duration = 60_000;
  const { page, complaints } = await openApp({ server, signedIn: true, fromFile: true });
  const tile = page.locator('[data-component-name="DeviceTile"]', { hasText: "Sales Floor" });
  await tile.getByText("HEAT").tap();
  await tile.getByRole("button", { name: "up" }).tap();
  const getLatest = () => server.requests.at(-1)?.path;
  const apiKey = server.account.phones.at(-1)?.api_key;
  await expect.poll(getLatest).toContain("/backstage/");

  server.requests.length = 0;
  await page.evaluate('Dispatch("APP_LOG_OUT")');
  await page.waitForTimeout(1500);
  const sent = server.requests.map(({ method, path, headers }) => [method, path, headers["x-apikey"]]);
  expect(sent).toEqual([["DELETE", "/mobile/session", apiKey]]);
  expect(complaints).toEqual([]);
});

test("an iPhone stays signed in even if its native host can't return the stored values at first", async () => {
  let refusals = 2;
  const { asHost } = await startIPhone({
    stored: lockedPhone(),
    consider(command) {
      if (command === "getAllStoredValues" && refusals-- > 0) throw new Error("Not yet");
    },
  });
  const { route } = await openApp(asHost);
  await expect.poll(route).toBe("/pin-entry/validate");
});

test("a log-out clears an iPhone's stored values, even if the native host refuses at first", async () => {
  let refusals = 2;
  const { asHost, stored } = await startIPhone({
    stored: { ...lockedPhone(), auth_type: "none" },
    consider(command) {
      if (command === "clearStoredValues" && refusals-- > 0) throw new Error("Busy");
    },
  });
  const { page } = await openApp(asHost);
  await page.getByText("Sales Floor").waitFor();
  await page.evaluate('Dispatch("APP_LOG_OUT")');
  await expect.poll(() => stored).toEqual({ host: server.address, locale: "en_us" });
});

test("on an iPhone, tiles outside the visible area aren't hidden from VoiceOver", async () => {
  const { asHost } = await startIPhone({ stored: { ...lockedPhone(), auth_type: "none" } });
  const { page } = await openApp(asHost);
  const lastTile = page.locator(".tile").last();
  // With "auto", the web views of iPhones hide tiles outside the visible area from VoiceOver.
  expect(await lastTile.evaluate((tile) => getComputedStyle(tile).contentVisibility)).toBe("visible");
});

describe("an iPhone whose native host sends the stored values late", () => {
  /** Opens the app. The native host sends its stored values only when the test calls the returned `handOver`. */
  async function startLate(stored: Record<string, string>) {
    let handOver = () => {};
    const asked = new Promise<void>((resolve) => {
      handOver = resolve;
    });
    const iPhone = await startIPhone({
      stored,
      consider: (command) => (command === "getAllStoredValues" ? asked : undefined),
    });
    return { ...(await openApp(iPhone.asHost)), handOver };
  }

  test("asks for the PIN that an older version of the app has stored", async () => {
    const { page, route, handOver } = await startLate({ ...server.admitPhone(), pin: "4711" });
    // Until the host sends its values, the phone seems to be signed out and the app loads the welcome page. The test
    // makes the host send them during this load.
    await page.route(/WelcomePage/, async (request) => {
      handOver();
      await page.waitForFunction("PlatformInterface.hasStoredValues()");
      await request.continue();
    });
    await expect.poll(route).toBe("/pin-entry/validate");
  });

  test("keeps no values of the previous user after somebody else has signed in", async () => {
    const stored = lockedPhone();
    const { page, handOver } = await startLate(stored);
    await page.getByText("Explore Demo").waitFor();
    const next = server.admitPhone();
    await page.evaluate(`
      PlatformInterface.setStoredValue("host", "${next.host}");
      Dispatch("APP_LOG_IN", "${next.mobile_id}", "${next.api_key}");
    `);
    handOver();
    await expect.poll(() => [stored.api_key, stored.pin_number]).toEqual([next.api_key, undefined]);
  });
});
