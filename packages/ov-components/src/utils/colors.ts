/** Lowers the HSL lightness of any CSS colour by `amount`, from 0 to 1. */
export function darken(color: string, amount: number): string {
  return shiftLightness(color, -amount);
}

export function lighten(color: string, amount: number): string {
  return shiftLightness(color, amount);
}

/** Mixes two colours channel by channel: a `share` of 1 gives the first one, 0 the second. */
export function mix(share: number, first: string, second: string): string {
  if (share === 1 || first === second) return first;
  if (share === 0) return second;
  const other = toRgba(second);
  const [red, green, blue, alpha] = toRgba(first).map(
    (part, channel) => part * share + other[channel] * (1 - share),
  );
  return `rgba(${round(red * 255)}, ${round(green * 255)}, ${round(blue * 255)}, ${round(alpha)})`;
}

function shiftLightness(color: string, amount: number) {
  const { hue, saturation, lightness, alpha } = toHsl(color);
  const shifted = Math.min(1, Math.max(0, lightness + amount));
  return `hsla(${round(hue)}, ${round(saturation * 100)}%, ${round(shifted * 100)}%, ${alpha})`;
}

function toHsl(color: string) {
  const [red, green, blue, alpha] = toRgba(color);
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const lightness = (max + min) / 2;
  const chroma = max - min;
  if (chroma === 0) return { hue: 0, saturation: 0, lightness, alpha };

  const saturation = chroma / (1 - Math.abs(2 * lightness - 1));
  if (max === red) return { hue: 60 * (((green - blue) / chroma + 6) % 6), saturation, lightness, alpha };
  if (max === green) return { hue: 60 * ((blue - red) / chroma + 2), saturation, lightness, alpha };
  return { hue: 60 * ((red - green) / chroma + 4), saturation, lightness, alpha };
}

/**
 * Converts a CSS colour to red, green, blue and alpha from 0 to 1. Uses a canvas, which parses every CSS colour,
 * names included.
 */
export function toRgba(color: string): number[] {
  const canvas = document.createElement("canvas").getContext("2d");
  if (!canvas) throw new Error(`No canvas to read the colour ${color} with`);
  canvas.fillStyle = color;
  const text = String(canvas.fillStyle);
  if (text.startsWith("#")) {
    return [1, 3, 5].map((start) => Number.parseInt(text.slice(start, start + 2), 16) / 255).concat(1);
  }
  const [red, green, blue, alpha] = text.match(/[\d.]+/g)?.map(Number) ?? [0, 0, 0, 1];
  return [red / 255, green / 255, blue / 255, alpha];
}

function round(value: number) {
  return Math.round(value * 100) / 100;
}
