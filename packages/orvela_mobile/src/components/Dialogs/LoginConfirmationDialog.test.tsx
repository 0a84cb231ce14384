import { field, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { pressKey } from "ov-components/testing/realInput";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { showLoginConfirmationDialog } from "./LoginConfirmationDialog";

const { server, open } = startSignedInApp();

test("the user can correct a wrong password, and the right one is only sent once", async () => {
  await open();
  const onCancel = vi.fn();
  const targetUrl = `${server.address}/mobile/account/transfer`;
  showLoginConfirmationDialog({ targetUrl, message: "Give the account away?", onCancel });
  const password = field("Password");
  const attempts = () => server.requests.filter(({ path }) => path === "/mobile/account/transfer");

  await press("OK");
  await expect.element(password).toHaveAccessibleDescription("Password is required");
  await password.fill("wrong");
  await press("OK");
  await expect.element(page.getByText("This is not your password.").first()).toBeInTheDocument();

  server.misbehave("POST", { error: 200, message: "Not today." }, 1);
  await press("OK");
  await expect.element(page.getByText("Not today.").first()).toBeInTheDocument();

  await password.fill(server.account.password);
  (password.element() as HTMLElement).focus();
  await pressKey("Enter");
  await pressKey("Enter");
  await expect.element(page.getByText("We have sent the new owner an e-mail.").first()).toBeInTheDocument();
  await expect.element(password).not.toBeInTheDocument();
  const sent = attempts().map(({ body }) => body.current_password);
  expect(sent).toEqual(["wrong", "wrong", server.account.password]);
  expect(onCancel).not.toHaveBeenCalled();
});
