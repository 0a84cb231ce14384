import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { PlatformInterface } from "orvela_mobile/platform";
import { field, route } from "orvela_mobile/testing/screen";
import { startSignedOutApp } from "orvela_mobile/testing/startApp";
import { pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";

const server = startSignedOutApp();

const username = field("Username");
const password = field("Password");
const submit = page.getByRole("button", { name: "Submit" });
const attempts = () => server.requests.filter(({ path }) => path === "/mobile/accounts/sign_in");
const openSignIn = () => tap(page.getByRole("button", { name: "Log In" }));

async function fillIn() {
  await username.fill(server.account.login);
  await password.fill(server.account.password);
}

test("a wrong password shows a message, and the corrected one opens the dashboard", async () => {
  PlatformInterface.deviceUUID = "phone-7";
  await openSignIn();
  await tap(username);
  await userEvent.keyboard(server.account.login);
  await tap(password);
  await userEvent.keyboard(server.account.password.slice(0, -1));
  await tap(submit);
  await expect.element(page.getByText("Invalid username or password.").first()).toBeInTheDocument();
  expect(route()).toBe("/signin");

  await tap(password);
  await tap(page.getByRole("button", { name: "Show password" }));
  await userEvent.keyboard(`{End}${server.account.password.slice(-1)}`);
  await tap(submit);
  await expect.poll(route).toBe("/app/home");
  expect(attempts()).toHaveLength(2);
  expect(attempts()[1].body).toMatchObject({ device_uuid: "phone-7", is_commercial: true, children: [] });
});

test("Enter shows which fields are empty, and signs in with one request when they are filled in", async () => {
  await openSignIn();
  const field = (await username.findElement()) as HTMLElement;
  field.focus();
  await pressKey("Enter");
  await expect.element(page.getByText("Username is required", { exact: true })).toBeVisible();
  await expect.element(page.getByText("Password is required", { exact: true })).toBeVisible();
  expect(attempts()).toEqual([]);

  field.focus();
  await userEvent.keyboard(`${server.account.login}{Tab}${server.account.password}`);
  await expect.element(password).toHaveAttribute("aria-invalid", "false");
  await pressKey("Enter");
  await expect.poll(route).toBe("/app/home");
  expect(attempts()).toHaveLength(1);
});

test("a user who hasn't finished the sign-up must do so after signing in", async () => {
  server.account.setupStep = "promo_code";
  await openSignIn();
  await fillIn();
  await tap(submit);
  await tap(page.getByRole("button", { name: "I do not have a promotion code" }));
  await expect.poll(route).toBe("/app/home");
});

test("if the server doesn't answer, a message is shown and the form can be sent again", async () => {
  await openSignIn();
  server.misbehave("/mobile/accounts/sign_in", "never", 1);
  await fillIn();
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  await tap(submit);
  await expect.poll(attempts).toHaveLength(1);
  await pressKey("Enter");
  vi.advanceTimersByTime(30_000);
  vi.useRealTimers();
  await expect.element(page.getByText("Request timed out.").first()).toBeInTheDocument();

  await tap(submit);
  await expect.poll(route).toBe("/app/home");
  expect(attempts()).toHaveLength(2);
});

test("a lost sign-in request is reported as a network error", async () => {
  await openSignIn();
  server.misbehave("/mobile/accounts/sign_in", "drop", 1);
  await fillIn();
  await tap(submit);
  await expect.element(page.getByText("A network error has occurred.").first()).toBeInTheDocument();
});

test("without a network, a dialog says so, and the form keeps what was entered", async () => {
  vi.spyOn(Environment, "isTestRunner").mockReturnValue(false);
  const recover = server.misbehave("/rack_pinger", "drop");
  const checkNetwork = async (isConnected: boolean) => {
    Dispatch("CHECK_NETWORK_STATUS");
    await expect.poll(() => Store.isNetworkConnected).toBe(isConnected);
  };
  const message = page.getByText("Internet access is required").first();
  const expectMessage = async () => {
    await expect.element(message).toBeVisible();
    await tap(page.getByRole("button", { name: "OK" }));
  };

  await checkNetwork(false);
  await openSignIn();
  await expectMessage();
  await fillIn();
  await tap(submit);
  await expectMessage();
  expect(attempts()).toEqual([]);

  recover();
  await checkNetwork(true);
  await tap(submit);
  await expect.poll(route).toBe("/app/home");
});
