/** What several icons have in common. */
import { mirror, soften } from "./pen";

/** The house that several icons share: a roof that reaches past the walls, and walls with rounded feet. */
export const ROOF = "M3 26L27 5L51 26";
export const WALLS = "M9 20.75V47a2 2 0 0 0 2 2H43a2 2 0 0 0 2-2V20.75";

export const DROP = "M27 4L40.7 25.7A16 16 0 1 1 13.3 25.7z";
export const DROP_HIGHLIGHT = "M18 34a9 9 0 0 0 9 9";

/** The hook of a question mark: its bow has the radius 1 about the origin, its foot ends at 0 2.4. */
export const QUESTION_HOOK = "M-1 0A1 1 0 1 1 .5 .866A1 1 0 0 0 0 1.732V2.4";

/** What tells the active glyph of a device from the idle one: three short rays on each side of it. */
export function rays(reach: number, y = 27, spread = 14): string {
  const left = `M${reach} ${y}h-5M${reach} ${y - spread}l-4-4M${reach} ${y + spread}l-4 4`;
  return left + mirror(left);
}

/** A star that stands upright, its points on the reach and its notches on the waist. */
export function star(x: number, y: number, points: number, reach: number, waist: number): string {
  const corners = Array.from({ length: 2 * points }, (_, index) => {
    const turned = (index * Math.PI) / points;
    const radius = index % 2 ? waist : reach;
    return `${(x + radius * Math.sin(turned)).toFixed(2)} ${(y - radius * Math.cos(turned)).toFixed(2)}`;
  });
  return `M${corners.join("L")}z`;
}

/** A plus about the origin, in one contour so that it can be cut out. */
export function plus(reach: number, weight: number): string {
  const side = weight / 2;
  return soften(
    `M${-side} ${-reach}H${side}V${-side}H${reach}V${side}H${side}V${reach}H${-side}V${side}H${-reach}V${-side}H${-side}z`,
    weight / 6,
  );
}
