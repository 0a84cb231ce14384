/** Path data that the pen isn't needed for. Like its solids, these run clockwise. */

/** A rectangle with rounded corners. */
export function box(x: number, y: number, width: number, height: number, radius = 0): string {
  const corner = (dx: number, dy: number) => (radius ? `a${radius} ${radius} 0 0 1 ${dx} ${dy}` : "");
  const [across, down] = [width - 2 * radius, height - 2 * radius];
  return (
    `M${x + radius} ${y}h${across}${corner(radius, radius)}v${down}${corner(-radius, radius)}` +
    `h${-across}${corner(-radius, -radius)}v${-down}${corner(radius, -radius)}z`
  );
}

export function circle(x: number, y: number, radius: number): string {
  const half = (width: number) => `a${radius} ${radius} 0 0 1 ${width} 0`;
  return `M${x - radius} ${y}${half(2 * radius)}${half(-2 * radius)}z`;
}

/** A wheel that reaches the given radius. */
export function gear(x: number, y: number, reach: number, teeth = 8): string {
  const root = reach * 0.77;
  // Half the width of a tooth, in degrees.
  const half = 64 / teeth;
  const at = (radius: number, degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${(x + radius * Math.cos(angle)).toFixed(2)} ${(y + radius * Math.sin(angle)).toFixed(2)}`;
  };
  const corners = Array.from({ length: teeth }, (_, index) => {
    const turn = (index * 360) / teeth;
    return `${at(root, turn - 1.6 * half)}L${at(reach, turn - half)}L${at(reach, turn + half)}L${at(root, turn + 1.6 * half)}`;
  });
  return `M${corners.join("L")}z`;
}

/** Head and shoulders that fill a ring of radius 23 about the middle of the frame. */
export const PERSON = `${circle(27, 20, 8.5)}M12.2 44.6A15 15 0 0 1 41.8 44.6A23 23 0 0 1 12.2 44.6z`;

/** These point down and left. The arrow up and the other chevrons are turned from them. */
export const THIN_ARROW = "M27 4V50M8 31L27 50L46 31";
export const THIN_CHEVRON = "M732 60L280 512L732 964";

/** The house that several icons share: a roof that reaches past the walls, and walls with rounded feet. */
export const ROOF = "M3 26L27 5L51 26";
export const WALLS = "M9 20.75V47a2 2 0 0 0 2 2H43a2 2 0 0 0 2-2V20.75";
