import { icon, outline, roundOutline, solid } from "./icon";
import { band, box, mirror, place } from "./pen";
import { DROP, DROP_HIGHLIGHT } from "./shapes";

export const IconDroplets = icon("IconDroplets", () =>
  outline([place(DROP, 3, 1, 0.42), place(DROP, 27.5, 12, 0.42), place(DROP, 11, 28, 0.42)].join("")),
);

export const IconWaterDrop = icon("IconWaterDrop", () => outline(DROP + DROP_HIGHLIGHT));
export const IconWaterDropOff = icon("IconWaterDropOff", () => outline(`${DROP}${DROP_HIGHLIGHT}M5 7L49 51`));

const PIPE =
  `${box(2, 4, 14, 4, 1)}M4 8V17a10 10 0 0 0 10 10H25M14 8V15a2 2 0 0 0 2 2H25${box(25, 15, 4, 14, 1)}` +
  `M29 17H40a10 10 0 0 1 10 10V34M29 27H38a2 2 0 0 1 2 2V34${box(38, 34, 14, 4, 1)}`;

export const IconWaterValve = icon("IconWaterValve", () => roundOutline(PIPE + place(DROP, 38.9, 40, 0.225)));
export const IconWaterValveClosed = icon("IconWaterValveClosed", () =>
  roundOutline(`${PIPE}M20 11V33M34 11V33`),
);

/** A lawn sprinkler with rotating arms. */
const sprinkler = () =>
  box(13, 46, 28, 6, 2) + box(24, 28, 6, 19) + box(21, 24, 12, 8, 2) + band("M9.5 21L13 28H41L44.5 21", 4.4);

const SPRAY = "M6 15.5A12 12 0 0 0 2 9M9.5 13.5V4M13 15.5A14 14 0 0 1 20.5 7.5";

export const IconIrrigationOff = icon("IconIrrigationOff", () => solid(sprinkler()));
export const IconIrrigationOn = icon("IconIrrigationOn", () =>
  solid(sprinkler() + band(SPRAY + mirror(SPRAY), 2.4)),
);
