import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import { button, field, press, route } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { flushSync } from "react-dom";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

const name = field("Name");
const tile = (user: string) => page.getByRole("button", { name: user });
const count = (call: string) =>
  server.requests.filter(({ method, path }) => `${method} ${path}`.startsWith(call)).length;

async function openUsers(...path: string[]) {
  await open();
  history.push("/app/phones");
  for (const user of path) await tap(tile(user));
}

test("a user can be created, get an activation code, be renamed and be deleted", async () => {
  await openUsers();
  await press("New User");
  await name.fill("Night Shift");
  await press("Save");
  await expect.element(name).toHaveAccessibleDescription("There is another user with this name");
  await name.fill("Cleaning Crew");
  // A thermostat in a group.
  await press("Front Office");
  await press("Save");
  await tap(tile("Cleaning Crew"));

  await press("Get Activation Code");
  await expect.element(page.getByText(/^\d{4}\u00a0\d{4}\u00a0\d{4}$/)).toBeVisible();

  await press("Edit");
  await name.fill("Night Cleaners");
  await press("Save");
  await expect.element(page.getByRole("main").getByText("Night Cleaners").first()).toBeVisible();
  expect(route()).toBe("/app/phones/details");

  await press("Delete");
  await tap(button("Delete").last());
  await expect.poll(route).toBe("/app/phones");
  await expect.element(tile("Night Cleaners")).not.toBeInTheDocument();
});

test("Back hides the spinner while the users are loading", async () => {
  await open();
  Store.session?.get("phones").reset();
  const answer = server.misbehave("GET /mobile/phones", "held");
  history.push("/app/phones");
  await expect.poll(() => Store.spinnerShown).toBe(true);
  history.goBack();
  await expect.poll(() => Store.spinnerShown).toBe(false);
  answer();
});

test("a new activation code for an active user needs a confirmation", async () => {
  Object.assign(server.account.phones[0], { is_activated_by_activation_code: 1 });
  await openUsers("Robin's Tablet");
  await press("New Activation Code");
  await press("Cancel");
  expect(count("PUT /mobile/phones")).toBe(0);
  await press("New Activation Code");
  await press("OK");
  await expect.element(button("Get Activation Code")).toBeVisible();
});

test.each([
  ["a changed user", ["Edit", "Save"], "/app/phones/edit"],
  ["a deletion", ["Delete", "Delete"], "/app/phones/details"],
  ["a new code", ["Get Activation Code"], "/app/phones/details"],
])(
  "%s counts as refused if the server replies with an error message and the status 200",
  async (_, buttons, path) => {
    await openUsers("Night Shift");
    server.misbehave(/^(PUT|DELETE) .*phones/, { error: 200, message: "Not today." });
    for (const name of buttons) await press(name);
    await expect.element(page.getByText("Not today.").first()).toBeVisible();
    expect(route()).toBe(path);
  },
);

test("an activation code is shown even if the server sends it as a number", async () => {
  Object.assign(server.account.phones[0], { is_activated: false, is_activated_by_activation_code: 1 });
  await openUsers("Robin's Tablet");
  server.misbehave("/activation_code", { body: '{"result":{"activation_key":482913771204}}' });
  await press("Get Activation Code");
  await expect.element(page.getByText(/^4829\s1377\s1204$/)).toBeVisible();
});

test("a user's page is shown even if the record contains invalid values", async () => {
  Object.assign(server.account.phones[0], { platform: "android", manufacturer: {}, os_version: [{}] });
  await openUsers("Robin's Tablet");
  await expect.element(page.getByText("android")).toBeVisible();
  await expect.element(button("Delete")).toBeVisible();
});

test("the phone in use can't be deleted, and can't get an activation code", async () => {
  await openUsers("Phone");
  await expect.element(button("Edit")).toBeVisible();
  await expect.element(button("Delete")).not.toBeInTheDocument();
  await expect.element(page.getByText("Activation Code")).not.toBeInTheDocument();
});

test("a user is only created once, even if the list can't be loaded afterwards", async () => {
  await openUsers();
  await press("New User");
  await name.fill("Cleaning Crew");
  server.misbehave(/GET \/mobile\/phones$/, { error: 500 }, 1);
  await press("Save");
  await expect.poll(route).toBe("/app/phones");
  await expect.element(tile("Cleaning Crew")).toBeVisible();
  expect(count("POST /mobile/phones")).toBe(1);
});

test("the form keeps what was entered when the connection is lost for a moment", async () => {
  await openUsers("Robin's Tablet");
  await press("Edit");
  await name.fill("Kitchen Tablet");
  flushSync(() => setValueAtPath("isNetworkConnected", false));
  await expect.element(name).not.toBeInTheDocument();
  setValueAtPath("isNetworkConnected", true);
  await expect.element(name).toHaveValue("Kitchen Tablet");
});
