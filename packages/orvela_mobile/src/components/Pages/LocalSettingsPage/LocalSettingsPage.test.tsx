import { isEqual } from "es-toolkit";
import { buildSettings } from "orvela_mobile/build_settings";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { field } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";

const { server, open } = startSignedInApp();

const tapText = (text: string) => tap(page.getByText(text, { exact: true }));
const listTiles = () => [...document.querySelectorAll(".tile-title")].map((title) => title.textContent);

async function openSettings() {
  await open();
  clearHistoryAndPush("/app/settings");
}

test("a new language is shown at once, including the states of devices", async () => {
  await openSettings();
  await tapText("Language");
  await tapText("Français (Canada)");
  await expect.element(page.getByText("Se déconnecter")).toBeVisible();
  expect(document.documentElement.lang).toBe("fr-ca");
  const getLocaleRequest = () => server.requests.find(({ path }) => path.endsWith("/locale"));
  await expect.poll(getLocaleRequest).toMatchObject({ method: "POST", body: { locale: "fr_ca" } });

  clearHistoryAndPush("/app/home");
  await expect.element(page.getByText("Niveau\u00a0: 60%")).toBeVisible();
});

test("a new language is shown even if the server refuses it", async () => {
  server.misbehave("/locale", { error: 500, message: "Not now." });
  await openSettings();
  await tapText("Language");
  await tap(page.getByRole("radio", { name: "Español (México)" }));
  await expect.element(page.getByText("Not now.").first()).toBeInTheDocument();
  await expect.element(page.getByText("Cerrar sesión")).toBeVisible();
});

test("a new device order applies to the dashboard and to groups", async () => {
  const isByName = () => listTiles().length > 0 && isEqual(listTiles(), listTiles().sort());
  await open();
  await expect.poll(listTiles).not.toEqual([]);
  expect(isByName()).toBe(false);
  clearHistoryAndPush("/app/settings");
  await tapText("Device Ordering");
  await tapText("By name");
  await tapText("Main Street Store");
  await expect.poll(isByName).toBe(true);
  await tapText("Offices");
  await expect.poll(listTiles).toEqual(["Back Office", "Front Office"]);
});

test("without a network, the device order can be changed, and a refresh shows a message", async () => {
  await openSettings();
  setValueAtPath("isNetworkConnected", false);
  await tapText("Device Ordering");
  await tapText("Groups first");
  await expect.element(page.getByRole("button", { name: "Device Ordering: Groups first" })).toBeVisible();
  await tapText("Refresh Devices");
  await expect.element(page.getByText("Your network is unavailable.").first()).toBeInTheDocument();
  expect([LocalSettings.getDeviceSortOrder(), Store.spinnerShown]).toEqual(["groups-first", false]);
});

test("a log-out opens the welcome page and removes the account's data from the screen and the phone", async () => {
  server.misbehave("DELETE /mobile/session", "never");
  await openSettings();
  LocalSettings.setDeviceSortOrder("name");
  Dispatch("SHOW_TOAST", "Front Door: the device did not respond.");
  await tapText("Log Out");
  await tap(page.getByRole("button", { name: "Log Out" }).last());
  await expect.element(page.getByRole("button", { name: "Log In" })).toBeVisible();
  await expect.poll(() => document.body.textContent).not.toContain("Front Door");
  expect(Object.keys(localStorage).sort()).toEqual(["host", "locale"]);
});

test("a support code toggles its setting, and a blank input doesn't match the disabled codes, which are empty", async () => {
  const { supportCodes } = buildSettings;
  buildSettings.supportCodes = { ...supportCodes, showPolling: "2468" };
  await openSettings();
  const enterCode = async (code: string) => {
    await tapText("Support Code");
    await userEvent.fill(field("Support Code"), code);
    await tapText("Apply");
  };
  await enterCode("2468");
  await expect.element(page.getByText("Reporting of polls is now on.").first()).toBeInTheDocument();
  await enterCode(" ");
  await expect.element(page.getByText("Invalid support code.").first()).toBeInTheDocument();
  expect(LocalSettings.getShowPolling()).toBe(true);
  buildSettings.supportCodes = supportCodes;
});
