import { box } from "./basics";
import { icon, outline, solid } from "./icon";
import { band, soften } from "./pen";

export const IconClearAll = icon("IconClearAll", () =>
  solid(box(13, 12, 40, 6, 1) + box(7, 24, 40, 6, 1) + box(1, 36, 40, 6, 1)),
);

export const IconFilter = icon("IconFilter", () =>
  outline(`${soften("M4 5H50L33 27V50L21 43V27z", 1.5)}M21 27H33`),
);

export const IconRefresh = icon("IconRefresh", () =>
  outline("M50 27A23 23 0 1 1 43.3 10.7M38.7 15.3L47.9 6.1L50.6 18z"),
);

export const IconVantorRefresh = icon(
  "IconVantorRefresh",
  () => solid(band("M60 32A28 28 0 1 1 51.8 12.2L55 15.4M55 4V17H42", 8)),
  { frame: "0 0 64 64" },
);

export const IconUndo = icon(
  "IconUndo",
  () => solid("M79 261A438 438 0 1 1 79 763L199 679A292 292 0 1 0 199 345zM0 100L390 490H0z"),
  { frame: "0 0 876 1024" },
);
