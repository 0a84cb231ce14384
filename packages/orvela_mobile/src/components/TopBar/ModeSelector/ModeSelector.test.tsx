import "orvela_mobile/flux_like/action_handlers/spinner";
import { buildSettings } from "orvela_mobile/build_settings";
import { GlobalBlockingSpinner } from "orvela_mobile/components/GlobalBlockingSpinner";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { resetStore, setValueAtPath } from "orvela_mobile/flux_like/store";
import { MediaType } from "orvela_mobile/framework/media_type";
import { setHistory } from "orvela_mobile/history";
import { createHistory } from "orvela_mobile/history/createHistory";
import { http } from "orvela_mobile/http/client";
import { AppState } from "orvela_mobile/models/app_state";
import { Location } from "orvela_mobile/models/location";
import { controlTimers } from "ov-components/testing/controlTimers";
import { draw } from "ov-components/testing/draw";
import { tap } from "ov-components/testing/tap";
import { afterEach, beforeEach, expect, test } from "vitest";
import { page } from "vitest/browser";

/** The building's active mode on the simulated server: "Home", "Away" or none. */
let activeMode: string | undefined;
let isRefusing: boolean;
const answerIds: number[] = [];

const makeRecords = () => ({
  item_type: MediaType.MODE,
  items: [
    { id: 21, name: "Home", icon: "/icons/home.png" },
    { id: 22, name: "Away", icon: "/icons/away.png" },
  ].map((mode) => ({
    ...mode,
    current_mode: mode.name === activeMode,
    _links: { self: { href: `modes/${mode.id}` } },
  })),
  _links: { self: { href: "modes" } },
});

const pass = controlTimers();
const button = page.getByRole("button", { name: "House Mode" });
const row = (name: string) => page.getByRole("button", { name, exact: true });
const icon = () => button.element().querySelector("svg")?.dataset.componentName;

function openBuilding() {
  const child = [{ type: MediaType.COLLECTION, data: makeRecords() }];
  const appState = new AppState();
  appState.currentLocation = new Location({ id: "1", _links: { child } }, { parse: true });
  setValueAtPath("appState", appState);
  draw(
    <>
      <CommonAppBarContainer title="Dashboard" />
      <GlobalBlockingSpinner />
    </>,
  );
}

beforeEach(() => {
  buildSettings.edition = "residential";
  activeMode = "Home";
  isRefusing = false;
  setHistory(createHistory());
  const reply = (result: object) => JSON.stringify({ success: !isRefusing, result });
  answerIds.push(
    http.intercept({
      method: "POST",
      url: "modes/22/activate",
      reply: () => {
        if (!isRefusing) activeMode = "Away";
        return reply({});
      },
    }),
    http.intercept({ url: "modes", reply: () => JSON.stringify({ success: true, result: makeRecords() }) }),
  );
});
afterEach(() => {
  for (const id of answerIds.splice(0)) http.clearIntercept(id);
  buildSettings.edition = "commercial";
  resetStore();
});

test.each([
  ["a tap on a mode activates it", false, "Away", "IconShield"],
  ["a mode that the server refuses isn't shown as active", true, "Home", "IconHomeMode"],
])("%s", async (_behaviour, refuses, expected, expectedIcon) => {
  isRefusing = refuses;
  openBuilding();
  await tap(button);
  await expect.element(row("Home")).toHaveAttribute("aria-current", "true");

  await tap(row("Away"));
  await expect.element(page.getByRole("status")).toHaveTextContent("Setting mode to 'Away'");
  await expect.poll(() => pass(http.answerDelay) && page.getByRole("status").query()).toBeNull();
  await expect.element(row("Away")).not.toBeInTheDocument();

  await tap(button);
  await expect.element(row(expected)).toHaveAttribute("aria-current", "true");
  expect(icon()).toBe(expectedIcon);
});

test("the button shows a house if no mode is active", async () => {
  activeMode = undefined;
  openBuilding();
  expect(icon()).toBe("IconHomeMode");
  await tap(button);
  await expect.element(row("Home")).not.toHaveAttribute("aria-current");
});

test("the commercial edition offers no modes", () => {
  buildSettings.edition = "commercial";
  openBuilding();
  expect(button.query()).toBeNull();
});
