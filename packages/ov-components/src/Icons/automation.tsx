import { icon, roundOutline } from "./icon";
import { place } from "./pen";
import { star } from "./shapes";

export const IconWand = icon("IconWand", () =>
  roundOutline(
    place(star(0, 0, 6, 16, 7.5), 34, 20, 1, 15) +
      place("M-2.5 0V28H2.5V0", 27.3, 26.7, 1, 45) +
      star(44, 42, 4, 5.5, 2.4) +
      star(32.5, 46.5, 4, 4.5, 2),
  ),
);
