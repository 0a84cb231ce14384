import { icon, outline, roundOutline, solid } from "./icon";
import { band, box, place } from "./pen";
import { DROP, DROP_HIGHLIGHT } from "./shapes";

export const IconDroplets = icon("IconDroplets", () =>
  outline([place(DROP, 3, 1, 0.42), place(DROP, 27.5, 12, 0.42), place(DROP, 11, 28, 0.42)].join("")),
);

export const IconWaterDrop = icon("IconWaterDrop", () => outline(DROP + DROP_HIGHLIGHT));
export const IconWaterDropOff = icon("IconWaterDropOff", () => outline(`${DROP}${DROP_HIGHLIGHT}M5 7L49 51`));

const PIPE =
  `${box(4, 4, 16, 4, 1)}M7 8V17a10 10 0 0 0 10 10H24M17 8V15a2 2 0 0 0 2 2H24${box(24, 14, 6, 16, 1)}` +
  `M30 17H37a10 10 0 0 1 10 10V34M30 27H35a2 2 0 0 1 2 2V34${box(34, 34, 16, 4, 1)}`;

export const IconWaterValve = icon("IconWaterValve", () => roundOutline(PIPE + place(DROP, 35.9, 40, 0.225)));
export const IconWaterValveClosed = icon("IconWaterValveClosed", () =>
  roundOutline(`${PIPE}M21 10V34M33 10V34`),
);

const sprinkler = () =>
  `${box(13, 45, 28, 7, 2)}M24 27H30L33 46H21z${box(20, 23, 14, 5, 1)}M25 16H29L31 24H23z`;

export const IconIrrigationOff = icon("IconIrrigationOff", () => solid(sprinkler()));
export const IconIrrigationOn = icon("IconIrrigationOn", () =>
  solid(
    sprinkler() +
      band(
        "M27 12V4M22 13A12 12 0 0 0 12 6M32 13A12 12 0 0 1 42 6M19 17A14 14 0 0 0 4 23M35 17A14 14 0 0 1 50 23",
        2.4,
      ),
  ),
);
