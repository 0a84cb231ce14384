/** Tests the links from e-mails with which users reset their password or transfer an account. */
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";
import { expectText, field, press, route } from "orvela_mobile/testing/screen";
import { startSignedOutApp } from "orvela_mobile/testing/startApp";
import { FORM_ERROR_ANIMATION_DELAY } from "ov-components/FormError";
import { tap } from "ov-components/testing/tap";
import { sleep } from "ov-components/utils/sleep";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const server = startSignedOutApp();

/** Waits for the animation of an error message, which moves the buttons below it. */
const errorsOpened = () => sleep(FORM_ERROR_ANIMATION_DELAY);

async function signIn(username: string, password: string) {
  await press("Log In");
  await field("Username").fill(username);
  await field("Password").fill(password);
  await press("Submit");
  await expect.poll(route).toBe("/app/home");
}

test("a user who forgot the password can set a new one with the link in an e-mail and sign in", async () => {
  await press("Log In");
  await press("I forgot my Username or Password");
  await press("Recover Username");
  await expect.element(field("Email Address")).toHaveAccessibleDescription("Email Address is required");
  await field("Username").fill(server.account.login);
  await expect.element(field("Email Address")).toBeValid();

  const unreadable = { body: '{"success":false,"error":{"message":{"text":"No"}}}' };
  for (const misbehaviour of ["drop", unreadable] as const) {
    server.misbehave("/forgot_password", misbehaviour, 1);
    await press("Reset Password");
    await expect.element(field("Username")).toHaveAccessibleDescription("A network error has occurred.");
    await errorsOpened();
  }
  await press("Reset Password");
  await expect.element(page.getByText("make sure your username is entered correctly")).toBeVisible();
  await press("OK");
  expect([route(), history.index]).toEqual(["/welcome", 0]);

  const [{ link }] = server.account.mails;
  const code = new URLSearchParams(link.split("?")[1]).get("reset_password_code") as string;
  Dispatch("APP_RESET_PASSWORD_CODE", code);
  await field("New Password").fill(server.account.password);
  await field("Confirm Password").fill(server.account.password);
  await press("Reset Password");
  await expect.element(field("New Password")).toHaveAccessibleDescription("This is your present password");
  await field("New Password").fill("harvest-42");
  await field("Confirm Password").fill("harvest-42");
  await errorsOpened();
  await press("Reset Password");
  await expectText("Your password has been changed.");
  await signIn(server.account.login, "harvest-42");
});

test.each([
  ["new password", "APP_RESET_PASSWORD_CODE", "This link has expired."],
  ["transfer", "APP_TRANSFER_ACCOUNT_CODE", "This transfer has expired."],
] as const)(
  "an expired link for a %s opens the welcome page and shows a message",
  async (_case, action, message) => {
    Dispatch(action, "old-code");
    await expectText(message);
    expect(route()).toBe("/welcome");
  },
);

test("an account can be transferred to a new owner, who can then sign in", async () => {
  Dispatch("APP_TRANSFER_ACCOUNT_CODE", server.account.transferCode as string);
  await expect.element(page.getByText("Hello!")).toBeVisible();
  await field("Email Address").fill("kim@store.example");
  await field("Username").fill("kim-lee");
  await field("Password").fill("maple-leaf");
  await field("Confirm Password").fill("maple-leaf");
  await press("Continue");
  await expect.poll(route).toBe("/transfer-account/challenge-terms");
  await press("Back");
  await expect.element(field("Username")).toHaveValue("kim-lee");
  await press("Continue");
  await field("What is seven plus five?").fill("12");
  await tap(page.getByRole("checkbox"));
  await press("Continue");
  await expectText("The account is yours now.");
  expect([route(), history.index]).toEqual(["/welcome", 0]);
  await signIn("kim-lee", "maple-leaf");
});
