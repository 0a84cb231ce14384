import { icon, outline, roundOutline, solid } from "./icon";
import { band, box, circle } from "./pen";
import { ROOF, WALLS } from "./shapes";

export const IconBuilding = icon(
  "IconBuilding",
  () =>
    solid(
      band("M12 60V6a2 2 0 0 1 2-2H50a2 2 0 0 1 2 2V60M26 60V46H38V60M32 46V60M3 60H61", 2.8) +
        band("M22 14V20M32 14V20M42 14V20M22 29V35M32 29V35M42 29V35", 4),
    ),
  { frame: "0 0 64 64" },
);

export const IconHomeMode = icon("IconHomeMode", () => roundOutline(ROOF + WALLS));

export const IconHouse = icon("IconHouse", () =>
  outline(
    `M16 24H3V7H51V24H38M14 27L27 13L40 27M7 24V48H47V24M22 48V36a5 5 0 0 1 10 0V48${box(11, 32, 6, 8)}${box(37, 32, 6, 8)}`,
  ),
);

export const IconHomeController = icon("IconHomeController", () =>
  roundOutline(
    box(8, 4, 38, 46, 3) +
      box(14, 10, 18, 34, 1) +
      [12, 19.5, 27, 34.5, 42].map((y) => circle(39, y, 1)).join(""),
  ),
);

export const IconLocation = icon("IconLocation", () =>
  roundOutline(`M27 44L15.4 25.8A14 14 0 1 1 38.6 25.8z${circle(27, 18, 5)}M18 38.6A18 6.5 0 1 0 36 38.6`),
);

export const IconGlobe = icon("IconGlobe", () =>
  solid(
    band(
      `${circle(27, 27, 23)}M4 27H50M27 4V50M27 4A28 28 0 0 0 27 50A28 28 0 0 0 27 4M7.5 15.5H46.5M7.5 38.5H46.5`,
      2,
    ),
  ),
);
