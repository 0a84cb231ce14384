import { calcPreviewColor, calcPreviewColorBulb } from "ov-components/ColorPicker/utils";
import { expect, test } from "vitest";

test.each([
  ["off", {}, "rgb(0, 0, 0)", "hsl(0, 0%, 50%)"],
  ["warm white", { warm: 128 }, "hsl(34, 50%, 90%)", "hsl(34, 45%, 80%)"],
  ["cool white", { cool: 255 }, "hsl(203, 100%, 95%)", "hsl(203, 90%, 90%)"],
  ["red", { red: 255 }, "rgb(255, 0, 0)", "hsl(0, 90%, 70%)"],
  ["green", { green: 255 }, "rgb(0, 255, 0)", "hsl(120, 90%, 71%)"],
  ["blue", { blue: 255 }, "rgb(0, 0, 255)", "hsl(240, 90%, 73%)"],
  ["grey", { red: 100, green: 100, blue: 100 }, "rgb(100, 100, 100)", "hsl(210, 24%, 67%)"],
  ["between red and blue", { red: 255, blue: 128 }, "rgb(255, 0, 128)", "hsl(-33, 90%, 70%)"],
  ["red and white at once", { warm: 100, red: 255 }, "rgb(255, 0, 0)", "hsl(34, 35%, 80%)"],
])("the previews of a light that is %s have the right colours", (_light, channels, lamp, bulb) => {
  const color = { warm: 0, cool: 0, red: 0, green: 0, blue: 0, ...channels };
  expect([calcPreviewColor(color), calcPreviewColorBulb(color)]).toEqual([lamp, bulb]);
});
