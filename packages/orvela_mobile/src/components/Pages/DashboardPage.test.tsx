import { MediaType } from "orvela_mobile/framework/media_type";
import { ResourceMap } from "orvela_mobile/framework/resource";
import { setHistory } from "orvela_mobile/history";
import { createHistory } from "orvela_mobile/history/createHistory";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { Location } from "orvela_mobile/models/location";
import { draw } from "ov-components/testing/draw";
import { tap } from "ov-components/testing/tap";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DashboardPage } from "./DashboardPage";

beforeEach(() => {
  setHistory(createHistory());
  ResourceMap.clearAll();
});
afterEach(() => LocalSettings.clear());

function building(name: string, devices: Record<string, string[]>) {
  const items = Object.entries(devices).map(([device, features]) => ({
    name: device,
    type: "device",
    features: features.map((feature) => ({ name: feature })),
    _links: { self: { href: `devices/${device}` } },
  }));
  const href = `buildings/${name}`;
  const data = { item_type: MediaType.DEVICE, items, _links: { self: { href: `${href}/devices` } } };
  return { name, _links: { self: { href }, child: [{ type: MediaType.COLLECTION, data }] } };
}

const arrive = (location: Location, reply: object) => location.set(location.parse(reply));

function drawDashboard(location: Location) {
  const showDeviceAdd = vi.fn();
  const show = (currentLocation: Location) => (
    <div style={{ position: "fixed", inset: 0 }}>
      <DashboardPage currentLocation={currentLocation} showDeviceAdd={showDeviceAdd} />
    </div>
  );
  const { element, redraw } = draw(show(location));
  return {
    showDeviceAdd,
    leave: () => redraw(null),
    moveTo: (other: Location) => redraw(show(other)),
    page: () => element.querySelector<HTMLElement>("main")?.dataset.componentPropName,
    tiles: () => [...element.querySelectorAll(".tile-title")].map((title) => title.textContent),
    text: () => element.textContent,
    area: () =>
      element.querySelector('[data-component-name="ScrollableAreaWithPullToRefresh"]')
        ?.parentElement as HTMLElement,
    button: (label: string) =>
      [...element.querySelectorAll("button")].find(({ textContent }) => textContent === label) as Element,
  };
}

test("the devices of a building appear together, in the chosen order, and are released when the page closes", async () => {
  LocalSettings.setDeviceSortOrder("name");
  const store = new Location({ name: "Store" });
  const { page, tiles, moveTo, leave } = drawDashboard(store);
  expect(page()).toBe("UnparsedSpinner");
  arrive(store, building("Store", { "b Lamp": [], "A Lock": [], "c Fan": [] }));
  await expect.poll(page).toBe("DashboardTilesPage");
  expect(tiles()).toEqual(["A Lock", "b Lamp", "c Fan"]);

  const warehouse = new Location(building("Warehouse", { Gate: [], Dock: [] }), { parse: true });
  await warehouse.whenListsApplied();
  moveTo(warehouse);
  await expect.poll(tiles).toEqual(["Dock", "Gate"]);

  const lists = () => warehouse.get("devices").map(({ holders }) => holders.size);
  expect(lists()).toEqual([2, 2]);
  leave();
  await expect.poll(lists).toEqual([1, 1]);
});

test.each([
  ["a lamp is opened", [], true],
  ["a thermostat with zones is opened", ["group", "thermostat"], true],
  ["a group is shown as a tile", ["group"], false],
])("%s if it is the only device in its building", async (_, features, opensAlone) => {
  const store = new Location();
  const { tiles, page } = drawDashboard(store);
  arrive(store, building("Store", { Lamp: [], Only: features }));
  await expect.poll(tiles).toHaveLength(2);
  arrive(store, building("Store", { Only: features }));
  await expect.poll(() => page() === "DashboardTilesPage" && tiles().length === 1).toBe(!opensAlone);
});

test("the dashboard remembers the scroll position of each building", async () => {
  const rooms = Object.fromEntries(Array.from({ length: 30 }, (_, position) => [`Room ${position}`, []]));
  const [store, warehouse] = ["Store", "Warehouse"].map(
    (name) => new Location(building(name, rooms), { parse: true }),
  );
  await Promise.all([store.whenListsApplied(), warehouse.whenListsApplied()]);
  const { area, moveTo } = drawDashboard(store);
  area().scrollTop = 500;
  moveTo(warehouse);
  expect(area().scrollTop).toBe(0);
  area().scrollTop = 200;
  moveTo(store);
  expect(area().scrollTop).toBe(500);
  moveTo(warehouse);
  expect(area().scrollTop).toBe(200);
});

test("the dashboard of an empty building says so and offers to enroll a device", async () => {
  const store = new Location();
  const { text, button, showDeviceAdd } = drawDashboard(store);
  arrive(store, building("Store", {}));
  await expect.poll(text).toContain("Store has no thermostats enrolled yet.");
  await tap(button("Enroll New Device"));
  expect(showDeviceAdd).toHaveBeenCalledOnce();
});
