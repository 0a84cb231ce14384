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
    /** Sends the device's `color`, which the colour picker has set. */
    syncColor: () => feature.perform("set_color", device.get("color"), { updateModelWithResponse: false }),
  }),
});
