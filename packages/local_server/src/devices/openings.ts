/** What opens and closes: a dock door, a valve, shades. */
import { accepts, createDevice, feature, flips, sets } from "./device";

export const loadingDock = (id: number) =>
  createDevice(id, "Loading Dock", "barrier", "barrier_closed", [
    feature("barrier", { status: "closed" }, { operate: flips("open", "closed") }),
  ]);

export const waterValve = (id: number) =>
  createDevice(id, "Main Water Valve", "valve", "valve_open", [
    feature("valve", { status: "open" }, { operate: flips("open", "closed") }),
  ]);

export const shade = (id: number) =>
  createDevice(id, "Window Shades", "window_shade", "window_shade_open", [
    feature(
      "window_shade_set_percent_open",
      { percent_open: 40 },
      {
        set_percent_open: sets(({ percent_open }) => ({ percent_open })),
      },
    ),
    feature("window_shade_open_close_stop", {}, { open: accepts(), close: accepts(), stop: accepts() }),
  ]);
