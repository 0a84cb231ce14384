/** Devices that open and close: a dock door, a valve, shades. */
import {
  type Action,
  type ActionContext,
  createDevice,
  type Device,
  feature,
  findFeature,
  flips,
  requireConnection,
  show,
} from "./device";

export const loadingDock = (id: number) =>
  createDevice(id, "Loading Dock", "barrier", "barrier_closed", [
    feature(
      "barrier",
      { status: "closed" },
      { operate: { isToggle: true, isLong: true, begin: turn, run: arrive } },
    ),
  ]);

/** Starts to open or close the dock door. If the door is already moving, its direction changes. */
function turn({ device, fields }: Pick<ActionContext, "device" | "fields">): void {
  requireConnection(device);
  fields.status = /^clos/.test(String(fields.status)) ? "opening" : "closing";
  show(device, "barrier_partially_open");
}

const arrive: Action["run"] = ({ device, fields }) => {
  fields.status = /^clos/.test(String(fields.status)) ? "closed" : "open";
  show(device, `barrier_${fields.status}`);
};

export const waterValve = (id: number) =>
  createDevice(id, "Main Water Valve", "valve", "valve_open", [
    feature("valve", { status: "open" }, { operate: flips("open", "closed", "valve") }),
  ]);

export function shade(id: number): Device {
  const device = createDevice(id, "Window Shades", "window_shade", "", [
    feature(
      "window_shade_set_percent_open",
      {},
      { set_percent_open: { run: ({ device, body }) => move(device, body.percent_open) } },
    ),
    // "stop" always leaves the shade half open, since the server doesn't simulate the movement.
    feature("window_shade_open_close_stop", {}, { open: moves(100), close: moves(0), stop: moves(50) }),
  ]);
  move(device, 40);
  return device;
}

const moves = (percent: number): Action => ({ run: ({ device }) => move(device, percent) });

function move(shade: Device, percent_open: number): void {
  Object.assign(findFeature(shade, "window_shade_set_percent_open")?.fields ?? {}, { percent_open });
  const words = ["closed", "mostly_closed", "half_open", "mostly_open", "open"];
  show(shade, `window_shade_${words[Math.round(percent_open / 25)]}`, `${percent_open}% open`);
}
