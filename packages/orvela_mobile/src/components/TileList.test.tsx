import { Collection } from "orvela_mobile/framework/collection";
import type { AnyModel } from "orvela_mobile/framework/synced_model";
import { setHistory } from "orvela_mobile/history";
import { createHistory } from "orvela_mobile/history/createHistory";
import { Device } from "orvela_mobile/models/device";
import { draw } from "ov-components/testing/draw";
import { sleep } from "ov-components/utils/sleep";
import { expect, test, vi } from "vitest";
import { TileList } from "./TileList";

const createDevice = (id: string, record: object = {}) =>
  new Device({ name: id, type: "device", ...record, _links: { self: { href: id } } }, { parse: true });

function drawList(devices: Device[], width = 375) {
  setHistory(createHistory());
  const collection = new Collection<AnyModel>(devices);
  const { element } = draw(
    <div style={{ width, fontSize: 19 }}>
      <TileList collection={collection} />
    </div>,
  );
  const tiles = () => [...element.querySelectorAll<HTMLElement>(".tile")];
  const names = () => tiles().map((tile) => tile.querySelector(".tile-title")?.textContent);
  return { collection, tiles, names };
}

/**
 * Returns a function that counts how often a device's tile was rendered. Each rendering calls `getDeviceTypeString`
 * once.
 */
function countDrawings(device: Device) {
  const ask = vi.spyOn(device, "getDeviceTypeString");
  return () => ask.mock.calls.length;
}

test("a change of a device only renders the tile of this device", async () => {
  const [lamp, lock] = [createDevice("Lamp"), createDevice("Lock")];
  const { names } = drawList([lamp, lock]);
  const drawings = countDrawings(lock);
  lamp.set("name", "Desk lamp");
  lamp.trigger("sync", lamp);
  await expect.poll(names).toEqual(["Desk lamp", "Lock"]);
  await sleep(20);
  expect(drawings()).toBe(0);
});

test("several changes of the list render it once, and a device keeps its tile when it moves", async () => {
  const [lamp, lock] = [createDevice("Lamp"), createDevice("Lock")];
  const { collection, names, tiles } = drawList([lamp, lock]);
  const [lampTile] = tiles();
  const drawings = countDrawings(lamp);
  for (let number = 1; number <= 10; number += 1) collection.add(createDevice(`Room ${number}`));
  collection.set([lock, lamp]);
  await expect.poll(names).toEqual(["Lock", "Lamp"]);
  expect(drawings()).toBe(1);
  expect(tiles()[1]).toBe(lampTile);
});

test.each([
  [299, 1],
  [300, 2],
  [375, 2],
  [768, 5],
])("a list %i pixels wide has %i columns of upright tiles", (width, columns) => {
  const { tiles } = drawList([createDevice("Lamp"), createDevice("Lock")], width);
  const { width: tileWidth, height } = tiles()[0].getBoundingClientRect();
  expect(tileWidth).toBeCloseTo(width / columns, 1);
  expect(height).toBeCloseTo(tileWidth * 1.2, 1);
});

test("a long list first shows eight tiles, and keeps space for the others", async () => {
  const devices = Array.from({ length: 60 }, (_, number) => createDevice(`Room ${number}`));
  const { tiles, names } = drawList(devices);
  expect(names().filter(Boolean)).toEqual(devices.slice(0, 8).map((device) => device.get("name")));
  const getHeight = () => tiles()[0].closest(".tile-wrap")?.clientHeight;
  const height = getHeight();
  await expect.poll(names).toEqual(devices.map((device) => device.get("name")));
  expect(getHeight()).toBe(height);
});
