import "orvela_mobile/flux_like/action_handlers/location";
import "orvela_mobile/flux_like/action_handlers/session";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { resetStore, setValueAtPath } from "orvela_mobile/flux_like/store";
import { MediaType } from "orvela_mobile/framework/media_type";
import { ResourceMap } from "orvela_mobile/framework/resource";
import { setHistory } from "orvela_mobile/history";
import { createHistory } from "orvela_mobile/history/createHistory";
import type { CannedRequest } from "orvela_mobile/http/canned_answers";
import { http } from "orvela_mobile/http/client";
import { AppState } from "orvela_mobile/models/app_state";
import { Session } from "orvela_mobile/models/session";
import { PlatformInterface } from "orvela_mobile/platform";
import { draw } from "ov-components/testing/draw";
import { afterEach, beforeEach, expect, test } from "vitest";
import { page } from "vitest/browser";
import { HomePage } from "./HomePage";

let answerId: number;
beforeEach(() => {
  ResourceMap.clearAll();
  PlatformInterface.clearSessionCache();
  setHistory(createHistory());
  http.answerDelay = 20;
});
afterEach(() => {
  http.clearIntercept(answerId);
  resetStore();
});

function answerWith(buildings: string[]) {
  const locations = buildings.map((name) => ({
    href: `buildings/${name}`,
    type: MediaType.LOCATION,
    data: { name, _links: { self: { href: `buildings/${name}` } } },
  }));
  const items = ["Lamp", "Lock"].map((name) => ({ name, type: "device", _links: { self: { href: name } } }));
  const devices = { item_type: MediaType.DEVICE, items, _links: {} };
  const reply = ({ url }: CannedRequest) => {
    const child = url.includes("session") ? locations : [{ type: MediaType.COLLECTION, data: devices }];
    return JSON.stringify({ result: { _links: { self: { href: url }, child } } });
  };
  answerId = http.intercept({ url: /./, reply });
}

function start() {
  const session = new Session();
  const appState = new AppState();
  setValueAtPath("appState", appState);
  setValueAtPath("session", session);
  return { appState, loaded: session.populate().catch(() => {}) };
}

const listTiles = (element: Element) =>
  [...element.querySelectorAll(".tile-title")].map((title) => title.textContent);

/** Records the pages that are shown until the session has loaded. */
async function watchStart() {
  const { loaded } = start();
  const pages: (string | undefined)[] = [];
  const { element } = draw(<HomePage showDeviceAdd={() => {}} />);
  const note = () => {
    const page = element.querySelector<HTMLElement>("main")?.dataset.componentPropName;
    if (page !== pages.at(-1)) pages.push(page);
  };
  note();
  const observer = new MutationObserver(note);
  observer.observe(element, { subtree: true, childList: true, attributes: true });
  await loaded;
  await expect.poll(() => pages.length).toBe(2);
  observer.disconnect();
  return { pages, tiles: listTiles(element) };
}

test.each([
  ["with one building", ["Store"], "DashboardTilesPage", ["Lamp", "Lock"]],
  ["with several buildings", ["Store", "Warehouse"], "DashboardTilesPage", ["Lamp", "Lock"]],
  ["without a building", [], "NoBuildingsPage", []],
])(
  "an account %s starts with a spinner, which is directly followed by the right page",
  async (_, buildings, page, tiles) => {
    answerWith(buildings);
    expect(await watchStart()).toEqual({ pages: ["UnparsedSpinner", page], tiles });
    expect(document.querySelector('[data-component-name="SpinnerOverlay"]')).toBeNull();
  },
);

test("the first building of an empty account opens by itself when somebody else has added it", async () => {
  answerWith([]);
  const { loaded } = start();
  const { element } = draw(<HomePage showDeviceAdd={() => {}} />);
  await loaded;
  await expect.element(page.getByText(/no buildings/)).toBeInTheDocument();

  http.clearIntercept(answerId);
  answerWith(["Store"]);
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => listTiles(element)).toEqual(["Lamp", "Lock"]);
});

test("at the start, the user can return to the list of buildings before the server has answered", async () => {
  answerWith(["Store", "Warehouse"]);
  await start().loaded;
  const { appState, loaded } = start();
  const { element } = draw(<HomePage showDeviceAdd={() => {}} />);
  expect(listTiles(element)).toEqual(["Lamp", "Lock"]);
  appState.resetCurrentLocation();
  await expect.poll(() => listTiles(element)).toEqual(["Store", "Warehouse"]);
  await loaded;
  expect(appState.currentLocation).toBeNull();
});

test("if the account can't be loaded at the start, a page says so, and Retry loads it", async () => {
  answerId = http.intercept({ url: "nothing else is answered", reply: "" });
  expect(await watchStart()).toEqual({ pages: ["UnparsedSpinner", "InternetRequiredPage"], tiles: [] });

  http.clearIntercept(answerId);
  answerWith(["Store"]);
  (page.getByRole("button", { name: "Retry" }).element() as HTMLElement).click();
  await expect.element(page.getByText("Lamp")).toBeVisible();
});
