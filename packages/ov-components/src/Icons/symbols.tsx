import { icon, roundOutline, solid } from "./icon";
import { band, box, cut, place } from "./pen";
import { plus, star } from "./shapes";

export const IconHeart = icon("IconHeart", () =>
  roundOutline("M27 49L7.9 29.9A13.5 13.5 0 0 1 27 10.8A13.5 13.5 0 0 1 46.1 29.9z"),
);

export const IconStar = icon("IconStar", () => solid(band(star(27, 29, 5, 25, 11), 2)));

export const IconPlane = icon("IconPlane", () => {
  const plane = "M-3-20a3 3 0 0 1 6 0V-8L23 5V10L3 5V16L9 21V25L0 22L-9 25V21L-3 16V5L-23 10V5L-3-8z";
  return roundOutline(place(plane, 30.5, 23.5, 1, 45));
});

/** A card with a plus sign in front of another card. */
export const IconCreateGroup = icon(
  "IconCreateGroup",
  () =>
    solid(
      box(240, 50, 734, 734, 60) +
        cut(place(plus(210, 90), 607, 417)) +
        band("M90 230V874a60 60 0 0 0 60 60H794", 80),
    ),
  { frame: "0 0 1024 1024" },
);
