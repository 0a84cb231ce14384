import { buildSettings } from "orvela_mobile/build_settings";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { button, press } from "orvela_mobile/testing/screen";
import { startSignedOutApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { centerOf, finger, painted } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const server = startSignedOutApp();

const attempts = () => server.requests.filter(({ path }) => path === "/mobile/activate");
const entered = () => find('[data-component-name="Digits"]')?.textContent;

async function openPad() {
  await tap(page.getByRole("button", { name: "Log In" }));
  await tap(page.getByRole("button", { name: "Use 12-Digit Code" }));
  await expect.poll(entered).toBe("");
}

/** Types digits without any pause. */
async function type(digits: string) {
  for (const digit of digits) {
    await finger.tap(centerOf(page.getByRole("button", { name: digit, exact: true }).element()));
  }
}

test("each quickly typed digit counts once, and the complete code signs in with one request", async () => {
  await openPad();
  // Stores credentials of another account, which the phone may still have if a link in an e-mail has opened the app.
  LocalSettings.setMobileIdAndApiKey("7", "key of another account");
  // Delays the server's reply, so that the keypad is still shown when the test types one digit too many.
  const answer = server.misbehave("/mobile/activate", "held");
  await type(server.account.activationCode);
  await type("7");
  answer();
  await expect.poll(() => history.location.pathname).toBe("/app/home");
  expect(attempts().map(({ body }) => body.activation_code)).toEqual([server.account.activationCode]);
  expect(LocalSettings.isEnabledByAuthPin()).toBe("true");

  // Opens the menu, which must not contain the pages that need the account's password.
  await press("Menu");
  await expect.element(button("App Settings")).toBeVisible();
  for (const name of ["Users", "Building Configuration"]) expect(button(name).query()).toBeNull();
});

test.each([
  ["a refused code", undefined, "This activation code is not valid."],
  ["an HTML page as the reply", { body: "<html>" }, "A network error has occurred."],
  ["a lost request", "drop", "A network error has occurred."],
] as const)("%s clears the digits and shows a message", async (_case, misbehaviour, message) => {
  await openPad();
  if (misbehaviour) server.misbehave("/mobile/activate", misbehaviour, 1);
  await type("111111111111");
  await expect.element(page.getByText(message).first()).toBeInTheDocument();
  expect(entered()).toBe("");

  await type(server.account.activationCode);
  await expect.poll(() => history.location.pathname).toBe("/app/home");
});

test("all keypads fit on the screen of small phones, and of phones in landscape orientation", async () => {
  // Expects the whole button to be visible. The ratio is below 1 to allow for rounding errors.
  const expectWhole = (name: string) => expect.element(button(name)).toBeInViewport({ ratio: 0.98 });
  await openPad();
  for (const path of [undefined, "/pin-entry/create", "/pin-entry/validate"] as const) {
    if (path) clearHistoryAndPush(path);
    for (const [width, height] of [
      [844, 390],
      [932, 430],
      [320, 568],
    ]) {
      await page.viewport(width, height);
      await expectWhole("0");
    }
  }
  await expectWhole("I forgot my PIN");
  await page.viewport(390, 844);
});

test("a toast doesn't cover any button of the page, even on small phones", async () => {
  await openPad();
  Dispatch("SHOW_TOAST", "This activation code is not valid, and this message stays until it is dismissed.");
  const dismiss = page.getByRole("button", { name: "Dismiss" });
  await expect.element(dismiss).toBeVisible();
  await Promise.all(document.getAnimations().map(({ finished }) => finished));
  for (const [width, height] of [
    [320, 568],
    [568, 320],
    [390, 844],
  ]) {
    await page.viewport(width, height);
    await painted();
    const covered = [...document.querySelectorAll("main button")].filter((key) => {
      const { x, y } = centerOf(key);
      return !key.contains(document.elementFromPoint(x, y));
    });
    expect(covered.map((key) => key.textContent)).toEqual([]);
  }
  await tap(dismiss);
});

test("the code for developers opens the choice of servers, and the tap on the last digit doesn't close it", async () => {
  await openPad();
  await type(buildSettings.hostChooserCode);
  await expect.element(page.getByText("Choose Host")).toBeVisible();
  await page.getByRole("textbox").fill("https://api.example/path?query");
  await press("close dialog");
  expect(LocalSettings.getHost()).toBe("https://api.example");
  LocalSettings.setHost(server.address);
  expect(entered()).toBe(buildSettings.hostChooserCode);
});

test("the server can't be changed on a phone that has an account", async () => {
  await openPad();
  LocalSettings.setMobileIdAndApiKey("7", "key");
  await type(buildSettings.hostChooserCode);
  await expect.poll(entered).toBe(buildSettings.hostChooserCode);
  await new Promise((resolve) => setTimeout(resolve, 300));
  await expect.element(page.getByText("Choose Host")).not.toBeInTheDocument();
});
