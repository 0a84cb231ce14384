import { setHistory } from "orvela_mobile/history";
import { createHistory } from "orvela_mobile/history/createHistory";
import { Device } from "orvela_mobile/models/device";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger, pressKey } from "ov-components/testing/realInput";
import { afterTap, tap } from "ov-components/testing/tap";
import { beforeEach, expect, test } from "vitest";
import { Tile } from "./Tile";
import { TileContents } from "./TileContents";

const thermostat = {
  name: "Lobby",
  status: "heating to 70",
  icon: { name: "thermostat", modifiers: ["temperature-66", "heat"] },
  features: [
    {
      name: "thermostat",
      temperature: 66,
      setpoint_heat: 70,
      setpoint_cool: 75,
      status_icon: { name: "Heating" },
    },
    { name: "connection", is_connected: true },
    { name: "battery", label: "Unknown" },
  ],
};
const offices = {
  name: "Offices",
  icon: [
    { name: "thermostat", modifiers: ["temperature-71"] },
    { name: "thermostat", modifiers: ["temperature-70", "disconnected"] },
  ],
  features: [{ name: "group", members: [] }],
};
const camera = { name: "Door", icon: { name: "camera", modifiers: ["heat", "alert"] } };

let history: ReturnType<typeof createHistory>;
beforeEach(() => {
  history = createHistory();
  setHistory(history);
});

function drawTile(record: object, links: object = {}) {
  const device = new Device({ ...record, _links: { self: { href: "device" }, ...links } }, { parse: true });
  const { element } = draw(
    <div style={{ width: 190, fontSize: 19 }}>
      <Tile model={device} />
    </div>,
  );
  const find = (selector: string) => element.querySelector(selector) as HTMLElement;
  return { device, element, find };
}

const listOpacities = (icons: Element) =>
  [...icons.children].map((holder) => getComputedStyle(holder.firstElementChild as Element).opacity);

test("a tap on a tile opens the page of the device, but a tap on the control doesn't", async () => {
  const { device, find } = drawTile(thermostat);
  await tap(find('[data-component-name="ThermostatTileControls"]'));
  expect(history.location.pathname).toBe("/");

  await tap(find(".tile-title"));
  expect(history.location.pathname).toBe("/app/devices/details");
  expect(history.location.state).toEqual({ device });
});

test("a tile shows the state of its device, and a pale icon if the device is disconnected", async () => {
  const { device, find } = drawTile(thermostat);
  expect(find(".tile-contents").dataset.status).toBe("Heating to 70");
  expect(find('[data-component-name="BatteryIndicator"]').textContent).toBe("?");
  const icons = find('[data-component-name="IconGroup"]');
  expect(icons.textContent).toBe("66°");
  expect(listOpacities(icons)).toEqual(["1"]);
  device.set({ is_connected: false } as object);
  await expect.poll(() => listOpacities(icons)).toEqual(["0.4"]);
});

test("the tile of a group shows pale icons for disconnected thermostats", () => {
  const { find } = drawTile(offices);
  expect(listOpacities(find('[data-component-name="IconGroup"]'))).toEqual(["1", "0.4"]);
});

test("the tile of a thermostat that is heating shows its status on a red background", () => {
  const readGround = (record: object) =>
    getComputedStyle(drawTile(record).find(".tile-status")).backgroundColor;
  expect(readGround(thermostat)).toBe("rgb(226, 35, 26)");
  expect(readGround(offices)).toBe("rgba(0, 0, 0, 0)");
});

test("the tile of a camera shows a picture whose URL has special characters, and the colour of its worst state", () => {
  const { find } = drawTile(camera, { image: { href: 'https://pictures.example/a"b\\c.png?d=(1)' } });
  const { backgroundImage } = getComputedStyle(find(".tile-contents button"));
  expect(backgroundImage).toBe('url("https://pictures.example/a%22b%5Cc.png?d=(1)")');
  expect(getComputedStyle(find(".tile-title")).backgroundColor).toBe("rgba(226, 35, 26, 0.5)");
});

test("a busy tile ignores taps and keys", async () => {
  let taps = 0;
  const show = (isBusy: boolean) => (
    <TileContents name="DeviceTile" style={{ position: "relative" }} onTap={() => taps++} isBusy={isBusy}>
      {({ tapTargetRefHandler }) => (
        <button type="button" ref={tapTargetRefHandler} style={{ height: 200, width: "100%" }} />
      )}
    </TileContents>
  );
  const { element, redraw } = draw(show(true));
  const body = element.querySelector("button") as HTMLElement;
  for (const isBusy of [true, false]) {
    redraw(show(isBusy));
    body.focus();
    await pressKey("Enter");
    await finger.tap(centerOf(body));
    await afterTap();
    expect(taps).toBe(isBusy ? 0 : 2);
  }
});
