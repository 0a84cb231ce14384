import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";
import { field, press, route } from "orvela_mobile/testing/screen";
import { startSignedOutApp } from "orvela_mobile/testing/startApp";
import { FORM_ERROR_ANIMATION_DELAY } from "ov-components/FormError";
import { pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { sleep } from "ov-components/utils/sleep";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";

const server = startSignedOutApp();

const wayBack = () => history.entries.slice(0, history.index).map(({ pathname }) => pathname);
const answer = field("What is seven plus five?");
const sent = (path: string) => server.requests.filter((request) => request.path.endsWith(path));

async function fillIn(username = "kim-lee") {
  await press("Sign Up Now");
  await field("Email Address").fill("kim@store.example");
  await field("Username").fill(username);
  await field("Password").fill("maple-leaf");
  await field("Confirm Password").fill("maple-leaf");
  await press("Continue");
}

async function meetChallenge() {
  await answer.fill("12");
  await tap(page.getByRole("checkbox"));
}

test("a new user can sign up, and can go back to earlier steps until the account exists", async () => {
  await fillIn(server.account.login);
  await expect.element(field("Username")).toHaveAccessibleDescription("This username is taken");
  await field("Username").fill("kim-lee");
  // Waits until the error message has disappeared, since the button below it moves meanwhile.
  await sleep(FORM_ERROR_ANIMATION_DELAY);
  await press("Continue");
  await expect.poll(route).toBe("/signup/challenge-terms");
  await press("Back");
  await expect.element(field("Username")).toHaveValue("kim-lee");
  await press("Continue");
  await meetChallenge();
  (answer.element() as HTMLElement).focus();
  await pressKey("Enter");
  await pressKey("Enter");

  const count = page.getByRole("spinbutton", { name: "Number of thermostats" });
  await expect.element(count).toBeVisible();
  expect(wayBack()).toEqual(["/welcome", "/signup/user-info"]);
  expect(sent("/signup/challenge")).toHaveLength(1);
  expect(sent("/signup/challenge")[0].body).toMatchObject({ is_commercial: "true", code: "", terms: "true" });

  await count.fill("3");
  await press("Submit");
  await field("Promotion Code").fill("HELLO");
  await press("Apply");
  await expect
    .element(field("Promotion Code"))
    .toHaveAccessibleDescription("This promotion code is not valid");
  await press("I do not have a promotion code");
  await expect.poll(route).toBe("/app/home");
  expect(sent("/signup/promo").at(-1)?.body).toEqual({ promo_code: "no-promo" });
});

test.each([
  ["refuses the account", { error: 422, message: "Too many accounts today." }, "Too many accounts today."],
  ["returns no account", { body: '{"success":true,"result":{}}' }, "Unknown Error"],
  ["returns an HTML page", { body: "<html>" }, "Unknown Error"],
  ["closes the connection", "drop", "A network error has occurred."],
] as const)(
  "if the server %s, a message is shown and the form can be sent again",
  async (_case, misbehaviour, message) => {
    await fillIn();
    await meetChallenge();
    server.misbehave("/signup/challenge", misbehaviour, 1);
    await press("Continue");
    await expect.element(page.getByText(message).first()).toBeInTheDocument();
    await expect.element(answer).toHaveValue("12");
    await press("Continue");
    await expect.poll(route).toBe("/signup/survey");
  },
);

test("Back has no effect while the account is being created", async () => {
  await fillIn();
  await meetChallenge();
  const goOn = server.misbehave("/signup/challenge", "held");
  await press("Continue");
  await pressKey("Escape");
  goOn();
  await expect.poll(route).toBe("/signup/survey");
  expect(server.account.newOwners).toHaveLength(1);
});

test("the form keeps what was entered when the connection is lost", async () => {
  await fillIn();
  await answer.fill("12");
  Dispatch("NETWORK_CONNECTION_DOWN");
  await expect.element(page.getByText("Service Unavailable").first()).toBeVisible();
  Dispatch("NETWORK_CONNECTION_UP");
  await expect.element(answer).toHaveValue("12");
  await press("Back");
  await expect.element(field("Email Address")).toHaveValue("kim@store.example");
});

test.each([
  ["is invalid", { body: '{"success":true,"result":{}}' }, "An error occurred."],
  ["can't be loaded", "drop", "A network error has occurred."],
] as const)(
  "if the first form %s, the welcome page stays open and shows a message",
  async (_, answer, message) => {
    server.misbehave("/vantor_signup_info", answer, 1);
    await press("Sign Up Now");
    await expect.element(page.getByText(message).first()).toBeInTheDocument();
    expect(route()).toBe("/welcome");
  },
);

test("the residential edition says that the account has been created before it continues", async () => {
  await fillIn();
  await meetChallenge();
  vi.spyOn(Environment, "isCommercial").mockReturnValue(false);
  await press("Continue");
  await expect.element(page.getByText("Your account has been created.")).toBeVisible();
  expect(wayBack()).toEqual(["/welcome"]);
  await press("Continue");
  await expect.poll(route).toBe("/signup/survey");
});
