/**
 * Functions for SVG paths made of straight lines and circular arcs. Filled shapes run clockwise on the screen:
 * overlapping ones merge, and a counterclockwise one cuts a hole.
 */

type Point = readonly [x: number, y: number];

interface Piece {
  from: Point;
  to: Point;
  arc?: { center: Point; radius: number; turn: number };
}

const FULL_TURN = 2 * Math.PI;
const ARGUMENTS: Record<string, number> = { M: 2, L: 2, H: 1, V: 1, A: 7 };

const along = (point: Point, [x, y]: Point, length: number): Point => [
  point[0] + x * length,
  point[1] + y * length,
];
const distance = (a: Point, b: Point) => Math.hypot(a[0] - b[0], a[1] - b[1]);
const meets = (a: Point, b: Point) => distance(a, b) < 0.01;
const direction = (a: Point, b: Point): Point => {
  const length = distance(a, b) || 1;
  return [(b[0] - a[0]) / length, (b[1] - a[1]) / length];
};
const angle = (center: Point, point: Point) => Math.atan2(point[1] - center[1], point[0] - center[0]);

function arcPiece(from: Point, to: Point, radius: number, isLarge: boolean, isClockwise: boolean): Piece {
  const half = distance(from, to) / 2;
  const [x, y] = direction(from, to);
  const rise = Math.sqrt(Math.max(radius * radius - half * half, 0));
  const center = along(along(from, [x, y], half), [y, -x], isLarge === isClockwise ? rise : -rise);
  const turn = angle(center, to) - angle(center, from);
  return {
    from,
    to,
    arc: {
      center,
      radius: Math.max(radius, half),
      turn: isClockwise ? (turn + FULL_TURN) % FULL_TURN : (turn - FULL_TURN) % FULL_TURN,
    },
  };
}

function read(path: string): Piece[] {
  const pieces: Piece[] = [];
  let start: Point = [0, 0];
  let at = start;
  for (const [, letter, text] of path.matchAll(/([a-z])([^a-z]*)/gi)) {
    const command = letter.toUpperCase();
    if (command === "Z") {
      if (!meets(at, start)) pieces.push({ from: at, to: start });
      at = start;
      continue;
    }
    const numbers = text.match(/-?(\d+\.?\d*|\.\d+)/g)?.map(Number) ?? [];
    for (let index = 0; index < numbers.length; index += ARGUMENTS[command]) {
      const values = numbers.slice(index, index + ARGUMENTS[command]);
      const [x, y] = letter === command ? [0, 0] : at;
      const from = at;
      if (command === "H") at = [x + values[0], from[1]];
      else if (command === "V") at = [from[0], y + values[0]];
      else at = [x + values[values.length - 2], y + values[values.length - 1]];
      if (command === "M") start = at;
      else if (command === "A") pieces.push(arcPiece(from, at, values[0], !!values[3], !!values[4]));
      else pieces.push({ from, to: at });
    }
  }
  return pieces;
}

function write(pieces: Piece[]): string {
  const text = (...numbers: number[]) => numbers.map((number) => +number.toFixed(2)).join(" ");
  return contours(pieces)
    .map((contour) => {
      const lines = contour.map(({ to, arc }) =>
        arc
          ? `A${text(arc.radius, arc.radius, 0, +(Math.abs(arc.turn) > Math.PI), +(arc.turn > 0), ...to)}`
          : `L${text(...to)}`,
      );
      return `M${text(...contour[0].from)}${lines.join("")}${isClosed(contour) ? "Z" : ""}`;
    })
    .join("");
}

function contours(pieces: Piece[]): Piece[][] {
  const found: Piece[][] = [];
  for (const piece of pieces) {
    const current = found.at(-1);
    if (current && meets(current[current.length - 1].to, piece.from) && !isClosed(current))
      current.push(piece);
    else found.push([piece]);
  }
  return found;
}

const isClosed = (contour: Piece[]) =>
  contour.length > 1 && meets(contour[0].from, contour[contour.length - 1].to);

/** The part of a line or arc between two fractions of its length. */
function part({ from, to, arc }: Piece, start: number, end: number): Piece {
  const pointAt = (share: number): Point => {
    if (!arc) return along(from, direction(from, to), distance(from, to) * share);
    const turned = angle(arc.center, from) + arc.turn * share;
    return along(arc.center, [Math.cos(turned), Math.sin(turned)], arc.radius);
  };
  return { from: pointAt(start), to: pointAt(end), arc: arc && { ...arc, turn: arc.turn * (end - start) } };
}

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

/** Rotates a path clockwise around the origin, scales it, then moves it. */
export function place(path: string, x: number, y: number, scale = 1, degrees = 0): string {
  const turned = (degrees * Math.PI) / 180;
  const [cos, sin] = [Math.cos(turned) * scale, Math.sin(turned) * scale];
  return transform(path, ([px, py]) => [x + px * cos - py * sin, y + px * sin + py * cos], scale);
}

/** Mirrors a path left to right within an icon of the given width. */
export function mirror(path: string, width = 54): string {
  return cut(transform(path, ([x, y]) => [width - x, y], 1, -1));
}

/** Mirrors a path top to bottom within an icon of the given height. */
export function flip(path: string, height = 54): string {
  return cut(transform(path, ([x, y]) => [x, height - y], 1, -1));
}

function transform(path: string, move: (point: Point) => Point, scale: number, handedness = 1): string {
  return write(
    read(path).map(({ from, to, arc }) => ({
      from: move(from),
      to: move(to),
      arc: arc && {
        center: move(arc.center),
        radius: arc.radius * scale,
        turn: arc.turn * handedness,
      },
    })),
  );
}

/** Reverses a path's direction, which turns a filled shape into a hole. */
export function cut(path: string): string {
  return write(reversed(read(path)));
}

const reversed = (pieces: Piece[]) =>
  pieces
    .map(({ from, to, arc }) => ({ from: to, to: from, arc: arc && { ...arc, turn: -arc.turn } }))
    .reverse();

/** Converts a line to a filled shape of the given width with round ends and corners. */
export function band(path: string, width: number): string {
  const cap = (from: Point, to: Point) => arcPiece(from, to, width / 2, false, true);
  return write(
    contours(read(path))
      .flatMap(smoothRuns)
      .flatMap((run) => {
        const there = run.map((piece) => beside(piece, width / 2));
        const back = reversed(run.map((piece) => beside(piece, -width / 2)));
        if (isClosed(run)) return [...there, ...back];
        const [end, start] = [there[there.length - 1], back[back.length - 1]];
        return [...there, cap(end.to, back[0].from), ...back, cap(start.to, there[0].from)];
      }),
  );
}

/** Splits a contour at its corners. */
function smoothRuns(contour: Piece[]): Piece[][] {
  const runs: Piece[][] = [];
  contour.forEach((piece, index) => {
    const before = contour[index - 1];
    if (before && meets(heading(before, before.to), heading(piece, piece.from)))
      runs[runs.length - 1].push(piece);
    else runs.push([piece]);
  });
  return runs;
}

function heading({ from, to, arc }: Piece, point: Point): Point {
  if (!arc) return direction(from, to);
  const [x, y] = direction(arc.center, point);
  return arc.turn > 0 ? [-y, x] : [y, -x];
}

/** Moves a line or arc sideways, to the left of its direction. */
function beside(piece: Piece, width: number): Piece {
  const move = (point: Point) => {
    const [x, y] = heading(piece, point);
    return along(point, [y, -x], width);
  };
  const { from, to, arc } = piece;
  return {
    from: move(from),
    to: move(to),
    arc: arc && { ...arc, radius: arc.radius + Math.sign(arc.turn) * width },
  };
}

/** Removes the part of a path that lies inside a disc, so that an icon's lines don't touch its badge. */
export function outside(path: string, x: number, y: number, radius: number): string {
  const center: Point = [x, y];
  return write(
    read(path).flatMap((piece) => {
      const cuts = [0, ...crossings(piece, center, radius), 1];
      return cuts
        .slice(1)
        .map((end, index) => part(piece, cuts[index], end))
        .filter((rest) => distance(part(rest, 0.5, 1).from, center) > radius && !meets(rest.from, rest.to));
    }),
  );
}

/** Where a circle crosses a line or arc, as fractions of its length. */
function crossings({ from, to, arc }: Piece, center: Point, radius: number): number[] {
  const shares: number[] = [];
  if (arc) {
    const gap = distance(arc.center, center);
    const cosine = (gap * gap + arc.radius ** 2 - radius ** 2) / (2 * gap * arc.radius);
    if (Math.abs(cosine) >= 1) return [];
    for (const side of [-1, 1]) {
      const turned = angle(arc.center, center) + side * Math.acos(cosine) - angle(arc.center, from);
      const sense = Math.sign(arc.turn);
      shares.push(((((turned * sense) % FULL_TURN) + FULL_TURN) % FULL_TURN) / Math.abs(arc.turn));
    }
  } else {
    const length = distance(from, to);
    const [x, y] = direction(from, to);
    const foot = (center[0] - from[0]) * x + (center[1] - from[1]) * y;
    const offset = distance(along(from, [x, y], foot), center);
    if (offset >= radius) return [];
    const reach = Math.sqrt(radius * radius - offset * offset);
    shares.push((foot - reach) / length, (foot + reach) / length);
  }
  return shares.filter((share) => share > 0 && share < 1).sort((a, b) => a - b);
}

/** Rounds the corners between the straight lines of a path. */
export function soften(path: string, radius: number): string {
  return write(
    contours(read(path)).flatMap((contour) => {
      const corners = contour.map((piece, index) => {
        const next = contour[index + 1] ?? (isClosed(contour) ? contour[0] : undefined);
        return next && roundCorner(piece, next, radius);
      });
      return contour.flatMap((piece, index) => {
        const corner = corners[index];
        const from = corners.at(index - 1)?.to ?? piece.from;
        return corner ? [{ ...piece, from, to: corner.from }, corner] : [{ ...piece, from }];
      });
    }),
  );
}

function roundCorner(piece: Piece, next: Piece, radius: number): Piece | undefined {
  if (piece.arc || next.arc) return undefined;
  const before = direction(piece.from, piece.to);
  const after = direction(next.from, next.to);
  const turn = Math.atan2(
    before[0] * after[1] - before[1] * after[0],
    before[0] * after[0] + before[1] * after[1],
  );
  const trim = Math.abs(radius * Math.tan(turn / 2));
  return arcPiece(along(piece.to, before, -trim), along(next.from, after, trim), radius, false, turn > 0);
}
