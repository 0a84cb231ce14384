import { icon, roundOutline } from "./icon";
import { place } from "./pen";
import { star } from "./shapes";

export const IconWand = icon("IconWand", () =>
  roundOutline(
    `${star(33, 20, 8, 16, 6)}${place("M-2.5 0V31H2.5V0", 29, 24, 1, 45)}${star(44, 42, 4, 7, 2.2)}${star(32, 46, 4, 5, 1.6)}`,
  ),
);
