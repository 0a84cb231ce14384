/** The app lock: choosing, entering and resetting the PIN. */
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";
import { androidHost, iPhoneHost } from "./support/phoneHosts";
import { useServer } from "./support/useServer";

useBrowser();
const server = await useServer();

/** Enters a PIN. Taps all keys at the same time, as with several fingers. */
async function typePin(page: Page, digits: string) {
  const keys = await Promise.all(
    [...digits].map((digit) => page.getByRole("button", { name: digit, exact: true }).boundingBox()),
  );
  await Promise.all(keys.map((key) => key && page.touchscreen.tap(key.x + 20, key.y + 20)));
}

const tapText = (page: Page, text: string) => page.getByText(text, { exact: true }).first().tap();

async function openSettings(page: Page) {
  await page.getByRole("button", { name: "Menu" }).tap();
  await tapText(page, "App Settings");
}

test.each([
  { phone: "an Android phone", platform: "android", makeHost: androidHost, word: "Fingerprint" },
  { phone: "an iPhone", platform: "ios-wkwebview", makeHost: iPhoneHost, word: "Face ID" },
])("the app lock takes a PIN or $word and can be turned off", async ({ platform, makeHost, word }) => {
  const { page, route, complaints } = await openApp({
    query: `?platform=${platform}`,
    hostScript: makeHost({ stored: server.admitPhone(), hasFinger: true }),
  });
  const answerPrompt = async (result: object) => {
    await page.waitForFunction("window.useFinger");
    await page.evaluate((result) => Reflect.get(window, "useFinger")(result), result);
  };
  await page.getByText("Choose a PIN").waitFor();
  await typePin(page, "47114711");
  await page.getByText("Sales Floor").waitFor();

  await page.reload();
  await answerPrompt({ success: false, wasIntentionallyCancelled: true });
  await typePin(page, "4711");
  await page.getByText("Sales Floor").waitFor();
  await page.reload();
  await answerPrompt({ success: true, wasIntentionallyCancelled: false });
  await page.getByText("Sales Floor").waitFor();

  await openSettings(page);
  await page.getByRole("button", { name: `Unlock Method: ${word}` }).tap();
  await tapText(page, "None");
  await page.getByRole("button", { name: "Unlock Method: None" }).waitFor();
  await page.reload();
  await expect.poll(route).toBe("/app/home");

  await openSettings(page);
  await tapText(page, "Log Out");
  await page.locator("[data-component-name=Dialog]").getByText("Log Out").last().tap();
  await page.getByRole("button", { name: "Log In" }).waitFor();
  const kept = () => page.evaluate(() => JSON.parse(sessionStorage.getItem("phone") ?? ""));
  await expect.poll(kept).toEqual({ host: server.address, locale: "en_us" });
  expect(complaints).toEqual([]);
});

test("five wrong PINs disable PIN entry, and the account's password then allows choosing a new PIN", async () => {
  const stored = { ...server.admitPhone(), auth_type: "pin", pin_number: "4711" };
  const { page, complaints } = await openApp({
    query: "?platform=android",
    hostScript: androidHost({ stored }),
  });
  await page.getByText("Enter your PIN").waitFor();
  const countAttempts = () =>
    page.evaluate(() => Number(JSON.parse(sessionStorage.getItem("phone") ?? "{}").auth_attempts));
  for (const [index, wrong] of ["1111", "2222", "3333", "4444", "5555"].entries()) {
    await typePin(page, wrong);
    await expect.poll(countAttempts).toBe(index + 1);
  }
  await page.getByText("Invalid PIN. Please try again.").first().waitFor();
  await page.getByText("PIN entry disabled for 5 minutes.").waitFor();
  await page.reload();
  await page.getByText("PIN entry disabled for 5 minutes.").waitFor();

  const startReset = async () => {
    await tapText(page, "I forgot my PIN");
    await page.getByRole("textbox", { name: "Username" }).fill(server.account.login);
    await page.getByRole("textbox", { name: "Password" }).fill(server.account.password);
    await page.getByRole("button", { name: "Reset PIN" }).tap();
    await page.getByText("Choose a PIN").waitFor();
  };
  await startReset();
  // If the page is reloaded during the reset, the app asks for the old PIN again.
  await page.reload();
  await page.getByText("Enter your PIN").waitFor();
  await startReset();
  await page.getByText("4 digits").tap();
  await tapText(page, "6 digits");
  // Waits, since a second tap at the same place would count as a double tap.
  await page.waitForTimeout(500);
  await typePin(page, "123456");
  // Waits for the text that screen readers read out.
  await page.getByRole("status").filter({ hasText: "Enter the PIN again" }).waitFor();
  await typePin(page, "123465");
  await page.getByText("PINs do not match.").first().waitFor();
  await typePin(page, "123456123456");
  await page.getByText("Your new PIN has been saved.").first().waitFor();
  await page.getByText("Sales Floor").waitFor();
  expect(complaints).toEqual([]);
});

test("invalid answers of the fingerprint sensor don't unlock the app, and the PIN still does", async () => {
  const stored = { ...server.admitPhone(), auth_type: "fingerprint", pin_number: "4711" };
  const { page, complaints } = await openApp({
    query: "?platform=android",
    hostScript: `
      ${androidHost({ stored, hasFinger: true })}
      answerCount = 0;
      const answer = () => {
        answerCount += 1;
        useFinger(JSON.parse(sessionStorage.getItem("answer")));
      };
      setInterval(() => window.useFinger && answer(), 1);
    `,
  });
  for (const answer of [{ success: "false" }, { success: false }, null]) {
    await page.evaluate((answer) => sessionStorage.setItem("answer", JSON.stringify(answer)), answer);
    await page.reload();
    await page.waitForFunction("answerCount > 0");
    await page.waitForTimeout(300);
    expect(await page.evaluate("answerCount")).toBe(1);
    await page.getByText("Enter your PIN").waitFor();
  }
  await typePin(page, "4711");
  await page.getByText("Sales Floor").waitFor();
  expect(complaints).toEqual([]);
});

test("messages of the native host are shown once the app is unlocked, also one that came before the lock", async () => {
  const stored = { ...server.admitPhone(), auth_type: "pin", pin_number: "4711" };
  const sendEarly = `
    known.notifyScriptInterfaceReady = () =>
      void setTimeout(() => PlatformInterface.bannerMessage("Water%20was%20found"));
  `;
  const { page } = await openApp({
    query: "?platform=android",
    hostScript: androidHost({ stored }) + sendEarly,
  });
  await page.getByText("Enter your PIN").waitFor();
  await page.evaluate('PlatformInterface.bannerMessage("The%20safe%20is%20open")');
  // Gives the messages time to appear.
  await page.waitForTimeout(500);
  expect(await page.getByText(/Water was found|The safe is open/).count()).toBe(0);
  await typePin(page, "4711");
  await page.getByText("Water was found").first().waitFor();
  await page.getByText("The safe is open").first().waitFor();
});
