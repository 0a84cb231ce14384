import { history } from "orvela_mobile/history";
import { field } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

test("a refusal with the status 200 doesn't open the protected page, and the user can try again", async () => {
  await open();
  const onUserAuthenticated = vi.fn();
  history.push("/reauth", {
    title: "Manage Users",
    prompt: "Who are you?",
    authenticationParams: { authenticationFor: "users" },
    onUserAuthenticated,
  });
  const username = field("Username");
  const password = field("Password");

  const refusal = { success: false, error: { message: "Not today." } };
  server.misbehave("/mobile/authenticate", { body: JSON.stringify(refusal) }, 1);
  await username.fill(server.account.login);
  await password.fill(server.account.password);
  await tap(page.getByRole("button", { name: "Submit" }));
  await expect.element(page.getByText("Not today.").first()).toBeInTheDocument();
  await expect.element(password).toHaveValue("");
  expect(onUserAuthenticated).not.toHaveBeenCalled();

  await username.fill(server.account.login);
  await password.fill(server.account.password);
  (password.element() as HTMLElement).focus();
  await pressKey("Enter");
  await expect.poll(() => onUserAuthenticated.mock.calls.length).toBe(1);
  const attempts = server.requests.filter(({ path }) => path === "/mobile/authenticate");
  expect(attempts).toHaveLength(2);
  expect(attempts[1].body).toMatchObject({ authenticationFor: "users", is_commercial: true });
});
