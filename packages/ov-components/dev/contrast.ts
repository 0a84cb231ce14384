import { toRgba } from "ov-components/utils/colors";

/** The contrast ratio of two colours, from 1 to 21. Small text needs 4.5. */
export function contrast(color: string, ground: string): number {
  const [lighter, darker] = [luminance(color), luminance(ground)].sort((a, b) => b - a);
  return (lighter + 0.05) / (darker + 0.05);
}

function luminance(color: string) {
  const [red, green, blue] = toRgba(color).map((part) =>
    part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4,
  );
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
