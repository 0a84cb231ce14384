import { defineFeature } from "./defineFeature";

/** Each part from 0 to 255. */
export interface LightColor {
  warm?: number;
  cool?: number;
  red?: number;
  green?: number;
  blue?: number;
}

export const Colored = defineFeature("colored", {
  attributes: (record: { colors?: LightColor }) => ({ color: record.colors }),
  operations: (device, feature) => ({
    /** Without a colour it sends the one that the device shows. */
    syncColor: (color = device.get("color") ?? {}) =>
      feature.performLatest("set_color", color, { color }, { updateModelWithResponse: false }),
  }),
});
