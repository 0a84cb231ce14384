/** The brightness of each channel of a lamp, from 0 to 255. */
export interface LampColor {
  warm: number;
  cool: number;
  red: number;
  green: number;
  blue: number;
}

const WARM_HUE = 34;
const COOL_HUE = 203;
/** The maximum saturation of a light bulb in the preview, in percent. A real bulb never looks fully saturated. */
const SATURATION_MAX = 90;
/** Dims red in the preview of a lamp, since the lamp's red light is weaker than its blue light. */
const RED_DIMMING_RATIO = 0.9;
const GREEN_DIMMING_RATIO = 0.95;

/** Returns the colour for a lamp's preview that doesn't look like a light bulb. */
export function calcPreviewColor({ warm, cool, red, green, blue }: LampColor): string {
  if (red + green + blue > 0) return rgbString(red, green, blue);
  if (warm > 0) return hslString(WARM_HUE, (warm / 255) * 100, 90);
  if (cool > 0) return hslString(COOL_HUE, (cool / 255) * 100, 95);
  return rgbString(0, 0, 0);
}

/** Returns the colour for a lamp's preview that looks like a light bulb. It is never fully saturated. */
export function calcPreviewColorBulb({ warm, cool, red, green, blue }: LampColor): string {
  if (warm + cool + red + green + blue === 0) return hslString(0, 0, 50);
  if (warm > 0) return hslString(WARM_HUE, (warm / 255) * SATURATION_MAX, 80);
  if (cool > 0) return hslString(COOL_HUE, (cool / 255) * SATURATION_MAX, 90);

  const { hue, saturation, lightness } = toHSL(red * RED_DIMMING_RATIO, green * GREEN_DIMMING_RATIO, blue);
  const shownSaturation = saturation < 0.1 ? 5 * saturation : 0.5 + 0.5 * saturation;
  return hslString(hue, shownSaturation * SATURATION_MAX, (0.5 + 0.45 * lightness) * 100);
}

/**
 * Converts a colour to its hue in degrees, which is negative between magenta and red, and its saturation and
 * lightness from 0 to 1.
 */
function toHSL(red: number, green: number, blue: number) {
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const range = max - min;
  const lightness = (max + min) / 255 / 2;
  if (range === 0) return { hue: 0, saturation: 0, lightness };

  const saturation = range / 255 / (1 - Math.abs(2 * lightness - 1));
  const hues = {
    red: (green - blue) / range,
    green: (blue - red) / range + 2,
    blue: (red - green) / range + 4,
  };
  const strongest = max === red ? "red" : max === green ? "green" : "blue";
  return { hue: (hues[strongest] % 6) * 60, saturation, lightness };
}

const rgbString = (...parts: number[]) => `rgb(${parts.map(round).join(", ")})`;

const hslString = (hue: number, saturation: number, lightness: number) =>
  `hsl(${round(hue)}, ${round(saturation)}%, ${round(lightness)}%)`;

const round = (part: number) => part.toFixed(0);
