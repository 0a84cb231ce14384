/** Viewport widths in pixels from which a row holds that many tiles. */
const ROWS = [
  [0, 2],
  [440, 3],
  [600, 4],
  // From here on the docked menu takes its part of the width.
  [800, 3],
  [1000, 4],
  [1200, 5],
  [1400, 6],
  [1600, 7],
  [1800, 8],
] as const;

/** Lays tiles out in web views that know no grid. */
export const tileLegacyStyles = [
  ".tile-aspect-ratio { float: left; }",
  ...ROWS.map(
    ([width, tiles]) => `@media (min-width: ${width}px) { .tile-aspect-ratio { width: ${100 / tiles}%; } }`,
  ),
].join("\n");
