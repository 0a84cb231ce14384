import { defineFeature } from "./defineFeature";

export const WindowShadeOpenCloseStop = defineFeature("window_shade_open_close_stop", {
  operations: (_device, feature) => ({
    open: () => feature.perform("open"),
    close: () => feature.perform("close"),
    stop: () => feature.perform("stop"),
  }),
});
