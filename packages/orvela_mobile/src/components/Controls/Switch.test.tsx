import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { sleep } from "ov-components/utils/sleep";
import { afterEach, expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();
afterEach(() => LocalSettings.setLocale("en_us"));

const SIGN = 34;
const tile = () => find('[data-component-name="DeviceTile"]', "Store Sign");
const sentActions = () =>
  server.requests.flatMap(({ path }) => path.split(`/devices/${SIGN}/switch/`)[1] ?? []);

const refused = { error: 422, message: "The sign is stuck." };

test.each([
  ["is shown as off", undefined, "Off", "Turn On"],
  ["is shown as on until the server has answered", "never", "On", "Turn Off"],
  ["is shown as on if the server refuses", refused, "On", "Turn Off"],
  ["is shown as on if the request is lost", "drop", "On", "Turn Off"],
] as const)("a sign that was turned off on its tile %s", async (_, misbehaviour, status, nextLabel) => {
  await open();
  if (misbehaviour) server.misbehave("/switch/", misbehaviour);
  await press("Turn Off");
  await expect.poll(sentActions).toEqual(["off"]);
  await expect.poll(() => tile()?.ariaBusy).toBe(String(misbehaviour === "never"));
  expect(tile()?.dataset.status).toBe(status);
  expect(tile()?.textContent).toContain(nextLabel);
  if (misbehaviour === refused) await expect.element(page.getByText(refused.message).first()).toBeVisible();
});

test("after a lost answer, the sign's button is disabled until the sign has been fetched", async () => {
  await open();
  server.misbehave("/switch/", { answer: "drop" });
  server.misbehave("GET", { error: 503 });
  await press("Turn Off");
  await expect.poll(() => tile()?.querySelector("[inert]")?.textContent).toBe("Turn Off");
  expect(tile()?.dataset.status).toBe("Unknown");
  server.behave();
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => tile()?.textContent).toContain("Turn On");
  expect(tile()?.querySelector("[inert]")).toBeNull();
  // This tap was still meant for "Turn Off".
  await tap(() => tile()?.querySelector(".device-control-wrap button") ?? undefined);
  expect(sentActions()).toEqual(["off"]);
});

test("an error is reported if the server offers no action for a button", async () => {
  server.findDevice(SIGN).features[0].actions = {};
  await open();
  await press("Turn Off");
  await expect.poll(() => ErrorReporter.reports.at(-1)?.message).toContain("no toggle action");
});

test.each([
  ['"off" and "on" if the server offers them', ["on", "off", "toggle"], ["off", "on"]],
  ['"toggle" if the server offers nothing else', ["toggle"], ["toggle", "toggle"]],
])("the buttons on the sign's page send %s", async (_, offered, sent) => {
  const [feature] = server.findDevice(SIGN).features;
  feature.actions = Object.fromEntries(offered.map((name) => [name, feature.actions[name]]));
  await open("Store Sign");
  await press("Turn Off");
  await expect.element(page.getByRole("button", { name: "Turn On" })).toBeVisible();
  // Waits, since a tap right after the change would still be meant for "Turn Off".
  await sleep(700);
  await press("Turn On");
  await expect.poll(sentActions).toEqual(sent);
});

test.each([
  ["en_us", "Turn Off", "Turning off 'Store Sign'"],
  ["fr_ca", "Éteindre", "Arrêt de « Store Sign »"],
  ["es_mx", "Apagar", "Apagando «Store Sign»"],
])("the sign's page shows its progress and ignores a second Enter (%s)", async (locale, label, busyText) => {
  await open("Store Sign");
  LocalSettings.setLocale(locale);
  server.misbehave("/switch/", "never");
  const button = page.getByRole("button", { name: label });
  await expect.element(button).toBeVisible();
  (button.element() as HTMLElement).focus();
  await pressKey("Enter");
  await pressKey("Enter");
  await expect.element(page.getByRole("status")).toHaveTextContent(busyText);
  expect(sentActions()).toEqual(["off"]);
});
