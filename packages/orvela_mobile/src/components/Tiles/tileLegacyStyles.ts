/** The number of tiles in a row, by the minimum width of the viewport in pixels. */
const ROWS = [
  [0, 2],
  [440, 3],
  [600, 4],
  // From this width on, the docked menu needs some of the space.
  [800, 3],
  [1000, 4],
  [1200, 5],
  [1400, 6],
  [1600, 7],
  [1800, 8],
] as const;

/** The layout of tiles in web views without CSS grid. */
export const tileLegacyStyles = [
  ".tile-aspect-ratio { float: left; }",
  ...ROWS.map(
    ([width, tiles]) => `@media (min-width: ${width}px) { .tile-aspect-ratio { width: ${100 / tiles}%; } }`,
  ),
].join("\n");
