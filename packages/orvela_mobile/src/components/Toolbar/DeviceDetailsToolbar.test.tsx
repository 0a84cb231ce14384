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
  ["a thermostat", thermostat, "Schedules Setpoints Events History Settings"],
  ["a device that can be removed", { type: "lamp", features: [{ name: "unenroll" }] }, "Settings"],
  ["a device without features", { type: "lamp", features: [] }, ""],
])("%s has the toolbar items $2", (_, record, expected) => {
  const { element } = draw(<DeviceDetailsToolbar device={new Device(record, { parse: true })} />);
  const items = [...element.querySelectorAll('[data-component-name="ToolbarItem"]')];
  expect(items.map((item) => item.textContent).join(" ")).toBe(expected);
  expect(element.childElementCount).toBe(expected ? 1 : 0);
});
