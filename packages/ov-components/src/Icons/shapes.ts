/** Shapes that several icons share. */
import { mirror, soften } from "./pen";

/** The roof of a house, as an SVG path. Several icons draw it together with `WALLS`. */
export const ROOF = "M3 26L27 5L51 26";
export const WALLS = "M9 20.75V47a2 2 0 0 0 2 2H43a2 2 0 0 0 2-2V20.75";

export const DROP = "M27 4L40.7 25.7A16 16 0 1 1 13.3 25.7z";
export const DROP_HIGHLIGHT = "M18 34a9 9 0 0 0 9 9";

/** A question mark without its dot: an arc of radius 1 around the origin, with its lower end at (0, 2.4). */
export const QUESTION_HOOK = "M-1 0A1 1 0 1 1 .5 .866A1 1 0 0 0 0 1.732V2.4";

/** Three short rays on each side of an icon, which show that a device is active. */
export function rays(reach: number, y = 27, spread = 14): string {
  const left = `M${reach} ${y}h-5M${reach} ${y - spread}l-4-4M${reach} ${y + spread}l-4 4`;
  return left + mirror(left);
}

/** An upright star with the outer radius `reach` and the inner radius `waist`. */
export function star(x: number, y: number, points: number, reach: number, waist: number): string {
  const corners = Array.from({ length: 2 * points }, (_, index) => {
    const turned = (index * Math.PI) / points;
    const radius = index % 2 ? waist : reach;
    return `${(x + radius * Math.sin(turned)).toFixed(2)} ${(y - radius * Math.cos(turned)).toFixed(2)}`;
  });
  return `M${corners.join("L")}z`;
}

/** A plus sign around the origin, as a single outline so that it can be cut out. */
export function plus(reach: number, weight: number): string {
  const side = weight / 2;
  return soften(
    `M${-side} ${-reach}H${side}V${-side}H${reach}V${side}H${side}V${reach}H${-side}V${side}H${-reach}V${-side}H${-side}z`,
    weight / 6,
  );
}
