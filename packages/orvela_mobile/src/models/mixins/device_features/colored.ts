import { number, record, type Told } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** Each part from 0 to 255. */
const color = { warm: number, cool: number, red: number, green: number, blue: number };

export type LightColor = Told<typeof color>;

export const Colored = defineFeature("colored", {
  fields: { colors: record(color) },
  attributes: ({ colors }) => ({ color: colors }),
  operations: (device, feature) => ({
    /** Without a colour it sends the one that the device shows. */
    syncColor: (color = device.get("color") ?? {}) =>
      feature.performLatest("set_color", color, { color }, { updateModelWithResponse: false }),
  }),
});
