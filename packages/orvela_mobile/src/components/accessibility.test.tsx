import { findFeature } from "local_server/devices/device";
import { showHostChooser } from "orvela_mobile/components/Dialogs/HostChooser";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { findFaultsInDark, findFaultsInLight, getContrast, invert } from "orvela_mobile/testing/findFaults";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { afterEach, beforeAll, expect, onTestFinished, test } from "vitest";
import { page } from "vitest/browser";
import html from "../../index.html?raw";

const { server, open } = startSignedInApp();
afterEach(() => LocalSettings.setLocale("en_us"));

// Adds the title and the viewport settings of the app's own `index.html`.
beforeAll(() => {
  const { head } = new DOMParser().parseFromString(html, "text/html");
  document.head.append(...head.querySelectorAll("title, meta"));
});

/** Known contrast problems that the tests accept: brand colours for the names of setpoints on tiles. */
const BRAND_COLORS = ["#188fcb on #f0f0f0", "#e2231a on #f0f0f0"];

/** Known contrast problems that the tests accept: secondary texts, and the buttons of a contact. */
const SECONDARY_TEXT = "#808080 on #ffffff";
const CONTACT_BUTTON = "#526c7f on #d3d3d3";

async function openDemo() {
  await tap(page.getByText("Explore Demo"));
  await tap(page.getByText("OK", { exact: true }));
  await expect.element(page.getByText("Springfield")).toBeVisible();
}

const visit =
  (
    path: "/pin-entry/create" | "/pin-entry/validate" | "/app/groups/add" | "/app/settings" | "/app/support",
  ) =>
  async () => {
    await open();
    clearHistoryAndPush(path);
    await expect.poll(() => document.querySelector(".tile")).toBeNull();
  };

async function openLanguages() {
  await visit("/app/settings")();
  await tap(page.getByText("Language"));
}

async function openRename() {
  await open("Sales Floor");
  await tap(page.getByRole("button", { name: "Sales Floor" }));
  await expect.element(page.getByRole("textbox")).toBeVisible();
}

async function openSchedule() {
  await open("Sales Floor");
  await tap(page.getByText("Schedules"));
  await expect.element(page.getByRole("slider").first()).toBeVisible();
}

async function openAutomation() {
  await openList("/app/automations", "Closing Time")();
  await tap(page.getByText("Closing Time"));
  await expect.element(page.getByText("Enabled")).toBeVisible();
}

async function openAutomationForm() {
  await openAutomation();
  await tap(page.getByText("Edit", { exact: true }));
  await expect.element(page.getByText("Add more options")).toBeVisible();
}

type ListPath = "/app/alerts" | "/app/automations" | "/app/events" | "/app/phones" | "/app/videos";

const openList = (path: ListPath, text: string) => async () => {
  await open();
  clearHistoryAndPush(path);
  await expect.element(page.getByText(text).first()).toBeVisible();
};

async function openContacts() {
  await openList("/app/alerts", "Cold Storage")();
  await tap(page.getByRole("main").getByRole("button", { name: "Users" }));
  await expect.element(page.getByText("Kim Osei")).toBeVisible();
}

async function openUserForm() {
  await openList("/app/phones", "Night Shift")();
  await tap(page.getByText("Night Shift"));
  await tap(page.getByRole("button", { name: "Edit" }));
  await expect.element(page.getByRole("button", { name: "Sales Floor" })).toBeVisible();
}

/** Opens a page from the settings of a thermostat. */
const openSettings =
  (...names: string[]) =>
  async () => {
    await open("Sales Floor", "Settings", ...names);
    await expect.element(page.getByRole("button", { name: "Apply" })).toBeVisible();
  };

async function openAlert() {
  await openSettings("Alerts", "Humidity Alert")();
  await tap(page.getByRole("checkbox"));
}

test.each([
  ["welcome page", () => expect.element(page.getByText("Explore Demo")).toBeVisible(), []],
  ["demo", openDemo, BRAND_COLORS],
  ["dashboard", () => open(), BRAND_COLORS],
  ["page of a thermostat", () => open("Sales Floor"), []],
  ["text field for the name of a thermostat", openRename, []],
  ["choice of a server", async () => showHostChooser(), []],
  ["page for a new PIN", visit("/pin-entry/create"), []],
  ["app lock", visit("/pin-entry/validate"), []],
  ["page of settings", visit("/app/settings"), []],
  ["choice of a language", openLanguages, []],
  ["support page", visit("/app/support"), []],
  ["schedule of a thermostat", openSchedule, []],
  ["page of a light", () => open("Lobby Lights"), []],
  ["page of a speaker", () => open("Lobby Speaker"), []],
  ["page of a sprinkler", () => open("Garden Sprinkler"), []],
  ["page of a partner's camera", () => open("Courtyard Camera"), []],
  ["page of passcodes", openSettings("Restrictions: Passcode"), []],
  ["choice of an access level", openSettings("Restrictions: Access Level"), []],
  ["page of an alert", openAlert, []],
  ["list of alerts", openList("/app/alerts", "Cold Storage"), [SECONDARY_TEXT]],
  ["list of contacts for alerts", openContacts, [CONTACT_BUTTON]],
  ["form of a user", openUserForm, []],
  ["form of a lock's code", () => open("Front Door", "Set User Codes", "Manager"), []],
  ["form of a temporary code", () => open("Front Door", "Temporary Code"), []],
  ["page of an automation", openAutomation, []],
  ["form of an automation", openAutomationForm, []],
  ["list of events", openList("/app/events", "Set to Cooling"), [SECONDARY_TEXT]],
  ["list of recorded videos", openList("/app/videos", "Door Camera 45"), [SECONDARY_TEXT]],
])("the %s has no new accessibility problems, in light and in dark mode", async (_, openPage, accepted) => {
  await openPage();
  expect(await findFaultsInLight()).toEqual(accepted);
  LocalSettings.setDarkMode(true);
  expect(await findFaultsInDark()).toEqual([]);
});

test("the placeholder of an empty field has enough contrast on iPhones, in light and in dark mode", async () => {
  const ofIPhones = document.createElement("style");
  ofIPhones.textContent = "::placeholder { color: darkgray; }";
  document.head.prepend(ofIPhones);
  onTestFinished(() => ofIPhones.remove());
  await tap(page.getByText("Log In"));
  const field = await page.getByPlaceholder("Username").findElement();
  const [label, ground] = [
    getComputedStyle(field, "::placeholder").color,
    getComputedStyle(field).backgroundColor,
  ].map((color) => (color.match(/\d+/g) ?? []).map(Number));
  expect(getContrast(label, ground)).toBeGreaterThan(4.5);
  expect(getContrast(invert(label), invert(ground))).toBeGreaterThan(4.5);
});

function setLargeLetters() {
  document.body.style.fontSize = "28.5px";
  onTestFinished(() => void document.body.style.removeProperty("font-size"));
}

test("with large letters, the controls of a tile don't cover its status", async () => {
  setLargeLetters();
  await open();
  const status = document.querySelector(".tile-status.heating");
  const [lowest, edge] = [status, status?.closest("button")].map(
    (each) => each?.getBoundingClientRect().bottom,
  );
  expect(lowest).toBeLessThan(Number(edge));
});

test.each([
  ["choice of a language", openLanguages],
  ["choice of a server", async () => showHostChooser()],
])("with large letters, the %s fits on the screen", async (_, openDialog) => {
  setLargeLetters();
  await openDialog();
  const dialog = document.querySelector("[data-component-name=Dialog]");
  expect(dialog?.getBoundingClientRect().left).toBeGreaterThan(0);
});

/** Texts in top bars and toolbars may be cut off, since they have only one line. */
const ONE_LINE = "[data-component-name=AppBar], [data-component-name=ToolbarItem]";

async function openLogOut() {
  await visit("/app/settings")();
  await tap(page.getByText("Se déconnecter"));
}

async function openEmergencyHeat() {
  const mode = findFeature(server.findDevice(11), "thermostat_mode");
  Object.assign(mode?.fields ?? {}, { display_value: "Emergency Heat" });
  await open("Sales Floor");
  Dispatch("LOCATION_POLL_TIMER");
}

/** Shows the app in French, which has the longest words, on a small screen with large letters. */
async function showSmallFrenchPhone() {
  await page.viewport(320, 568);
  setLargeLetters();
  await open();
  LocalSettings.setLocale("fr_ca");
  onTestFinished(() => page.viewport(390, 844));
}

test.each([
  ["the settings", visit("/app/settings"), "Langue"],
  ["the question before a log-out", openLogOut, "Annuler"],
  [
    "the message about a lost connection",
    async () => Dispatch("NETWORK_CONNECTION_DOWN"),
    "Nous ne parvenons pas",
  ],
  ["the form of a new group", visit("/app/groups/add"), "Stock Room"],
  ["the mode of a thermostat", openEmergencyHeat, "Emergency Heat"],
])("with large letters, no text is cut off: %s", async (_, openScreen, text) => {
  await showSmallFrenchPhone();
  await openScreen();
  await expect.element(page.getByText(text).last()).toBeVisible();
  expect(findCutTexts()).toEqual([]);
});

test("with large letters, the handle of a lock doesn't cover the text of its state", async () => {
  await showSmallFrenchPhone();
  const state = document.createRange();
  state.selectNodeContents(await page.getByText("Verrouillé", { exact: true }).findElement());
  const handle = document.querySelector("[data-component-name=SlideToUnlock] [role=checkbox]");
  expect(state.getBoundingClientRect().right).toBeLessThan(Number(handle?.getBoundingClientRect().left));
});

function findCutTexts() {
  const elements = [...document.querySelectorAll("main *, [data-component-name=Dialog] *")];
  return elements
    .filter((element) => element.clientWidth > 1 && element.scrollWidth > element.clientWidth)
    .filter((element) => getComputedStyle(element).overflowX === "hidden")
    .filter((element) => !element.closest(ONE_LINE))
    .map((element) => element.textContent);
}
