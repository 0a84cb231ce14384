import { raiseAlert } from "local_server/areas/alerts";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { PlatformInterface } from "orvela_mobile/platform";
import { button, field, press, route } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

const shownAlerts = () =>
  [...document.querySelectorAll('[data-component-section="primary-text"]')].map(
    ({ textContent }) => textContent?.split(" in ")[0],
  );

/** Clears the first alert. Focusing the button "Clear" reveals it, like a swipe over the row. */
async function clearFirst() {
  button("Clear").first().element().focus();
  await tap(button("Clear").first());
}

async function openAlerts() {
  await open();
  clearHistoryAndPush("/app/alerts");
  await expect.poll(shownAlerts).toEqual(["Cold Storage", "Back Office"]);
  await expect.poll(() => Store.showAlertsBadge).toBe(false);
}

test("a new alert shows the badge until the user has opened the list of alerts", async () => {
  const resetAppBadge = vi.spyOn(PlatformInterface, "resetAppBadge");
  await openAlerts();
  clearHistoryAndPush("/app/home");
  raiseAlert(server.account, server.findDevice(38), "has gone off");
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => Store.showAlertsBadge).toBe(true);

  resetAppBadge.mockClear();
  server.misbehave("POST /mobile/alerts/acknowledge", "drop", 1);
  server.requests.length = 0;
  clearHistoryAndPush("/app/alerts");
  await expect.poll(shownAlerts).toEqual(["Stock Room Alarm", "Cold Storage", "Back Office"]);
  await expect.poll(() => server.requests.map(({ path }) => path)).toContain("/mobile/alerts/acknowledge");

  raiseAlert(server.account, server.findDevice(31), "was forced");
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(shownAlerts).toContain("Front Door");
  await expect.poll(() => Store.showAlertsBadge).toBe(false);
  expect(resetAppBadge).toHaveBeenCalledOnce();
  await expect.element(page.getByText("it isn't known whether")).not.toBeInTheDocument();
});

test("an alert leaves the list only when the server has cleared it", async () => {
  await openAlerts();
  server.misbehave("DELETE /mobile/alerts", { error: 500, message: "Not now." }, 1);
  // Waits for the message from the start, since it leaves after a few seconds.
  await Promise.all([expect.element(page.getByText("Not now.").first()).toBeVisible(), clearFirst()]);
  await expect.poll(() => Store.spinnerShown).toBe(false);
  expect(shownAlerts()).toEqual(["Cold Storage", "Back Office"]);

  await clearFirst();
  await expect.poll(shownAlerts).toEqual(["Back Office"]);

  await press("Clear All");
  await tap(button("Clear All").last());
  await expect.element(page.getByText("There are no alerts.")).toBeVisible();
  expect(server.account.alerts).toEqual([]);
});

test("if the alerts can't be loaded, a message is shown instead of an empty list", async () => {
  server.account.alerts = [];
  await open();
  server.misbehave("GET /mobile/alerts", { error: 500 }, 1);
  clearHistoryAndPush("/app/alerts");
  await expect.element(page.getByText("The latest alerts could not be loaded.")).toBeVisible();
  Dispatch("LOCATION_POLL_TIMER");
  await expect.element(page.getByText("There are no alerts.")).toBeVisible();
});

test("if the contacts can't be loaded, the page says so, and loads them at the next poll", async () => {
  const { contacts } = server.account;
  server.account.contacts = [];
  const recover = server.misbehave("GET /mobile/account", { error: 500 });
  await open();
  clearHistoryAndPush("/app/alerts");
  await tap(button("Users").last());
  await expect.element(page.getByText("The contacts could not be loaded.")).toBeVisible();
  server.account.contacts = contacts;
  recover();
  Dispatch("LOCATION_POLL_TIMER");
  await expect.element(page.getByText("Kim Osei")).toBeVisible();
});

test("a contact can be added, edited and deleted", async () => {
  await openAlerts();
  await tap(button("Users").last());
  await press("New Contact");
  await field("Name").fill("Lee Park");
  Dispatch("NETWORK_CONNECTION_DOWN");
  await expect.element(button("Retry")).toBeVisible();
  Dispatch("NETWORK_CONNECTION_UP");
  await press("Save");
  await expect.element(field("Email Address")).toHaveAccessibleDescription(/^Enter an email address/);
  await field("Phone Number").fill("217 555 0188");
  await press("Alarms");
  await press("Save");
  await expect.element(page.getByText("Phone: 217 555 0188")).toBeVisible();

  await tap(button("Edit").last());
  await expect.element(field("Name")).toHaveValue("Lee Park");
  await field("Email Address").fill("lee@example.com");
  await press("Save");
  await expect.element(page.getByText("Email: lee@example.com")).toBeVisible();
  expect(server.account.contacts.at(-1)).toMatchObject({ name: "Lee Park", alerts: ["alarm"] });

  await tap(button("Delete").last());
  await tap(button("Delete").last());
  await expect.element(page.getByText("Lee Park")).not.toBeInTheDocument();
  expect(server.account.contacts.map(({ name }) => name)).toEqual(["Kim Osei", "Night Watch"]);
});

test("the question before deleting a contact without a name contains the e-mail address", async () => {
  server.account.contacts = [{ id: 3, name: "", email: "lee@example.com", alerts: [] }];
  await openAlerts();
  await tap(button("Users").last());
  await press("Delete");
  await expect.element(page.getByText("delete lee@example.com?")).toBeVisible();
});

test("the user can choose which alerts the phone shows as notifications", async () => {
  await openAlerts();
  vi.spyOn(PlatformInterface, "isMobilePlatform").mockReturnValue(true);
  await tap(button("Users").last());
  for (const expected of [["temperature"], ["temperature", "alarm"]]) {
    await tap(button("Edit").first());
    await press("Alarms");
    await press("Save");
    await expect.poll(route).toBe("/app/alerts/users");
    expect(server.account.pushedAlerts).toEqual(expected);
  }
});
