import { type LocalServer, startLocalServer } from "local_server/server";
import type { Page } from "playwright-core";
import { afterAll, afterEach, beforeAll, expect, test } from "vitest";
import { desktop, openApp, useBrowser } from "./support/openApp";

useBrowser();

let server: LocalServer;
beforeAll(async () => {
  server = await startLocalServer();
});
afterEach(() => {
  server.behave();
  server.requests.length = 0;
});
afterAll(() => server.close());

const attempts = () => server.requests.filter(({ path }) => path === "/mobile/accounts/sign_in");

async function openSignIn(options = {}) {
  const app = await openApp({ server, ...options });
  await app.page.getByRole("button", { name: "Log In" }).click();
  return { ...app, username: field(app.page, "Username"), password: field(app.page, "Password") };
}

const field = (page: Page, name: string) => page.getByRole("textbox", { name, exact: true });

test("on a phone a wrong password is refused in words, and the mended one opens the dashboard", async () => {
  const { page, route, username, password, complaints } = await openSignIn();
  await username.tap();
  await page.keyboard.type(server.account.login);
  await password.tap();
  await page.keyboard.type(server.account.password.slice(0, -1));
  await page.getByRole("button", { name: "Submit" }).tap();
  await page.getByText("Invalid username or password.").first().waitFor();
  expect(await route()).toBe("/signin");

  await password.tap();
  await page.getByRole("button", { name: "Show password" }).tap();
  await page.keyboard.press("End");
  await page.keyboard.type(server.account.password.slice(-1));
  await page.getByRole("button", { name: "Submit" }).tap();
  await expect.poll(route).toBe("/app/home");
  expect(attempts()).toHaveLength(2);
  expect(attempts()[1].body).toMatchObject({ device_uuid: "base", is_commercial: true, children: [] });
  expect(complaints.filter((complaint) => !complaint.includes("401"))).toEqual([]);
});

test("by keyboard alone: Enter names the empty fields, then signs in with one request", async () => {
  const { page, route, username, password } = await openSignIn({ device: desktop });
  await username.focus();
  await page.keyboard.press("Enter");
  await page.getByText("Username is required", { exact: true }).waitFor();
  await page.getByText("Password is required", { exact: true }).waitFor();
  expect(attempts()).toEqual([]);

  await username.focus();
  await page.keyboard.type(server.account.login);
  await page.keyboard.press("Tab");
  await page.keyboard.type(server.account.password);
  await expect.poll(() => password.getAttribute("aria-invalid")).toBe("false");
  await page.keyboard.press("Enter");
  await expect.poll(route).toBe("/app/home");
  expect(attempts()).toHaveLength(1);
});

test("somebody who never finished the sign-up gets in", async () => {
  const { page, route, username, password } = await openSignIn();
  const result = { ...server.admitPhone(), setup_step: "promo_code" };
  const body = JSON.stringify({ success: true, error: null, result });
  server.misbehave("/mobile/accounts/sign_in", { body, type: "application/json" }, 1);
  await username.fill(server.account.login);
  await password.fill(server.account.password);
  await page.getByRole("button", { name: "Submit" }).tap();
  await page.getByText("Sales Floor").waitFor();
  expect(await route()).toBe("/app/home");
});

test("a silent server ends in a message and a form that can be sent again", async () => {
  const { page, route, username, password } = await openSignIn();
  server.misbehave("/mobile/accounts/sign_in", "never", 1);
  await username.fill(server.account.login);
  await password.fill(server.account.password);
  await page.clock.install();
  const submit = page.getByRole("button", { name: "Submit" });
  await submit.tap();
  await page.clock.runFor(1000);
  await expect.poll(() => attempts().length).toBe(1);
  await submit.press("Enter");
  await page.clock.runFor(30_000);
  await page.getByText("Request timed out.").first().waitFor();

  await submit.tap();
  await page.clock.runFor(1000);
  await expect.poll(route).toBe("/app/home");
  expect(attempts()).toHaveLength(2);
});

test("without a network a dialog says so, and what was typed waits for the connection", async () => {
  const recover = server.misbehave("/rack_pinger", "drop");
  const { page, route } = await openApp({ server });
  await page.waitForEvent("requestfailed");
  await page.getByRole("button", { name: "Log In" }).tap();
  const message = page.getByText("Internet access is required").first();
  await message.waitFor();
  await page.getByRole("button", { name: "OK" }).tap();

  await field(page, "Username").fill(server.account.login);
  await field(page, "Password").fill(server.account.password);
  await page.getByRole("button", { name: "Submit" }).tap();
  await message.waitFor();
  await page.getByRole("button", { name: "OK" }).tap();
  expect(attempts()).toEqual([]);

  recover();
  await page.waitForResponse(/rack_pinger/);
  await page.getByRole("button", { name: "Submit" }).tap();
  await expect.poll(route).toBe("/app/home");
});
