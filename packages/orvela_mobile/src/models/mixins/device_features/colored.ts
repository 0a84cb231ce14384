import { type AttributesOf, number, record } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** The brightness of each colour channel of a lamp, from 0 to 255. */
const color = { warm: number, cool: number, red: number, green: number, blue: number };

export type LightColor = AttributesOf<typeof color>;

export const Colored = defineFeature("colored", {
  fields: { colors: record(color) },
  attributes: ({ colors }) => ({ color: colors }),
  operations: (device, feature) => ({
    /** Sends a colour to the lamp, by default the colour that the app shows. */
    syncColor: (color = device.get("color") ?? {}) =>
      feature.performLatest("set_color", color, { color }, { updateModelWithResponse: false }),
  }),
});
