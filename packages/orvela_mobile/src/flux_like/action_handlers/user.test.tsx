/** Tests all ways to the welcome page, and what happens to the phone's account while this page is open. */
import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { expectText, field, press, route } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { changeUser } from "./user";

const { server, open } = startSignedInApp();

/** Signs the phone in to an account and protects the app with a PIN. */
beforeEach(async () => {
  await open();
  vi.spyOn(PlatformInterface, "isMobilePlatform").mockReturnValue(true);
  LocalSettings.saveNewPin("4711");
  LocalSettings.setAuthToPin();
});

async function setNewPassword() {
  server.account.resetCodes.set("pear-9", server.account);
  Dispatch("APP_RESET_PASSWORD_CODE", "pear-9");
  await field("New Password").fill("harvest-42");
  await field("Confirm Password").fill("harvest-42");
  await press("Reset Password");
}

async function fillInOwner() {
  await field("Email Address").fill("kim@store.example");
  await field("Username").fill("kim-lee");
  await field("Password").fill("maple-leaf");
  await field("Confirm Password").fill("maple-leaf");
  await press("Continue");
  await field("What is seven plus five?").fill("12");
  await tap(page.getByRole("checkbox"));
  await press("Continue");
}

async function takeOverAccount() {
  Dispatch("APP_TRANSFER_ACCOUNT_CODE", server.account.transferCode as string);
  await fillInOwner();
}

async function askForMail() {
  Dispatch("APP_REAUTHORIZE_FROM_RESUME");
  await press("I forgot my PIN");
  await press("I forgot my Username or Password");
  await field("Username").fill(server.account.login);
  await press("Reset Password");
  await press("OK");
}

async function signUpInVain() {
  Dispatch("APP_RESET_PASSWORD_CODE", "old");
  server.misbehave("/vantor_signup_info", "drop", 1);
  await press("Sign Up Now");
}

async function signUpWithoutFurtherSteps() {
  Dispatch("APP_RESET_PASSWORD_CODE", "old");
  vi.spyOn(Environment, "isCommercial").mockReturnValue(false);
  const account = { mobile_id: "9", api_key: "new", setup_step: "done" };
  server.misbehave("/signup/challenge", { body: JSON.stringify({ success: true, result: account }) });
  await press("Sign Up Now");
  await fillInOwner();
  await press("Continue");
}

function startWithUnknownLock() {
  LocalSettings.setValue("auth_type", "retina");
  changeUser();
}

interface Road {
  road: string;
  take: () => unknown;
  message?: string;
  /** The page to which "Exit Demo" leads. */
  home?: string;
}

const roads: Road[] = [
  {
    road: "an expired link for a new password",
    take: () => Dispatch("APP_RESET_PASSWORD_CODE", "old"),
    message: "This link has expired.",
  },
  { road: "a new password", take: setNewPassword, message: "Your password has been changed." },
  {
    road: "an expired link for a transfer",
    take: () => Dispatch("APP_TRANSFER_ACCOUNT_CODE", "old"),
    message: "This transfer has expired.",
  },
  { road: "a completed account transfer", take: takeOverAccount, message: "The account is yours now." },
  { road: "a forgotten PIN and password", take: askForMail },
  {
    road: "a sign-up whose first form can't be loaded",
    take: signUpInVain,
    message: "A network error has occurred.",
  },
  { road: "a sign-up without further steps", take: signUpWithoutFurtherSteps },
  { road: "an unknown type of app lock", take: startWithUnknownLock, home: "/welcome" },
  { road: "a log-out", take: () => Dispatch("APP_LOG_OUT"), home: "/welcome" },
];

test.each(roads)("$road: the welcome page opens and doesn't use the phone's account", async (row) => {
  const { take, message, home = "/pin-entry/validate" } = row;
  const key = LocalSettings.getApiKey();
  await take();
  await expect.poll(route).toBe("/welcome");
  if (message) await expectText(message);

  server.requests.length = 0;
  Dispatch("LOCATION_POLL_TIMER");
  Dispatch("NETWORK_CONNECTION_UP");
  await press("Sign Up Now");
  await expect.element(field("Email Address")).toBeVisible();
  expect(server.requests.map(({ path, headers }) => [path, headers["x-apikey"]])).toEqual([
    ["/mobile/accounts/vantor_signup_info", undefined],
  ]);

  await press("Back");
  await press("Explore Demo");
  await press("OK");
  await press("Menu");
  await tap(page.getByText("Exit Demo"));
  await expect.poll(route).toBe(home);
  if (home === "/welcome") return;
  Dispatch("VALIDATE_PIN", "4711");
  await expectText("Sales Floor");
  expect(LocalSettings.getApiKey()).toBe(key);
});

test.each(["APP_RESET_PASSWORD_CODE", "APP_TRANSFER_ACCOUNT_CODE"] as const)(
  "without an app lock, the dashboard opens again after an expired link: %s",
  async (action) => {
    LocalSettings.setAuthToNone();
    Dispatch(action, "old");
    await expectText("has expired.");
    await expectText("Sales Floor");
  },
);

test("a user who signed in with an activation code can enter a new one after forgetting the PIN", async () => {
  LocalSettings.setEnabledByAuthPin(true);
  Dispatch("APP_REAUTHORIZE_FROM_RESUME");
  await press("I forgot my PIN");
  await press("Cancel");
  expect(route()).toBe("/pin-entry/validate");
  await press("I forgot my PIN");
  await press("Log In");
  await press("Use 12-Digit Code");
  await expect.poll(route).toBe("/signin/activate-phone");
});

test("the sign-in page stays open when another tab logs out, but not when another tab signs in", async () => {
  Dispatch("APP_RESET_PASSWORD_CODE", "old");
  await press("Log In");
  await field("Username").fill("kim-lee");
  LocalSettings.clear();
  PlatformInterface.trigger(PlatformInterface.Event.STORED_VALUES_READ);
  await expect.element(field("Username")).toHaveValue("kim-lee");

  const { mobile_id, api_key } = server.admitPhone();
  LocalSettings.setMobileIdAndApiKey(mobile_id, api_key);
  PlatformInterface.trigger(PlatformInterface.Event.STORED_VALUES_READ);
  await expect.poll(route).toBe("/pin-entry/create");
});
