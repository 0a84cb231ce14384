import { Device } from "orvela_mobile/models/device";
import { draw } from "ov-components/testing/draw";
import { expect, test } from "vitest";
import { DeviceDetailsToolbar } from "./DeviceDetailsToolbar";

const thermostat = {
  type: "vvk_thermostat",
  features: [{ name: "schedule" }, { name: "vantor" }, { name: "runtime_history" }],
  settings: [{ type: "scale", title: "Temperature Scale" }],
  _links: { filter_events: { href: "events?device_id=1" } },
};

test.each([
  ["everything that a thermostat offers", thermostat, "Schedules Setpoints Events History Settings"],
  ["a way to remove a device", { type: "lamp", features: [{ name: "unenroll" }] }, "Settings"],
  ["no bar without an item", { type: "lamp", features: [] }, ""],
])("the toolbar has %s", (_, record, expected) => {
  const { element } = draw(<DeviceDetailsToolbar device={new Device(record, { parse: true })} />);
  const items = [...element.querySelectorAll('[data-component-name="ToolbarItem"]')];
  expect(items.map((item) => item.textContent).join(" ")).toBe(expected);
  expect(element.childElementCount).toBe(expected ? 1 : 0);
});
