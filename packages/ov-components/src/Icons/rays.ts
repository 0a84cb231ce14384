import { mirror } from "./pen";

/** What tells the active glyph of a device from the idle one: three short rays on each side of it. */
export function rays(reach: number, y = 27, spread = 14): string {
  const left = `M${reach} ${y}h-5M${reach} ${y - spread}l-4-4M${reach} ${y + spread}l-4 4`;
  return left + mirror(left);
}
