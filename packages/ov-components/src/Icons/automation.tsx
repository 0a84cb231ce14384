import { icon, roundOutline } from "./icon";
import { place } from "./pen";
import { star } from "./shapes";

export const IconWand = icon("IconWand", () =>
  roundOutline(
    `${star(33, 20.5, 8, 15, 6)}${place("M-2.5 0V31H2.5V0", 29, 24, 1, 45)}${star(44, 41.5, 4, 6, 2.2)}${star(33, 46, 4, 4.5, 1.6)}`,
  ),
);
