import { THIN_ARROW, THIN_CHEVRON } from "./basics";
import { FONT_SQUARE, icon, roundOutline, solid } from "./icon";
import { band, flip, mirror, place, soften } from "./pen";

/** A chevron that points right, its tip at the origin, its arms at 45 degrees and cut square. */
function chevron(reach: number, weight: number): string {
  const side = weight / Math.SQRT2;
  const [outer, inner] = [reach + side, reach - side];
  return soften(
    `M0 0L${-reach} ${reach}L${-outer} ${inner}L${-2 * side} 0L${-outer} ${-inner}L${-reach} ${-reach}z`,
    weight / 5,
  );
}

const heavyUpward = () => place(chevron(470, 174), 475, 226, 1, -90);
const heavyRightward = () => place(chevron(455, 174), 625, 476);
const UPRIGHT = { frame: "0 0 658 1024" };
const LEVEL = { frame: "0 0 950 1024" };

export const IconChevronUp = icon("IconChevronUp", () => solid(heavyUpward()), LEVEL);
export const IconChevronDown = icon("IconChevronDown", () => solid(flip(heavyUpward(), 1096)), LEVEL);
export const IconChevronLeft = icon("IconChevronLeft", () => solid(mirror(heavyRightward(), 658)), UPRIGHT);
export const IconChevronRight = icon("IconChevronRight", () => solid(heavyRightward()), UPRIGHT);

export const IconDisclosureArrowRight = icon(
  "IconDisclosureArrowRight",
  () => solid(place(chevron(290, 117), 370, 547)),
  { frame: "0 0 364 1024" },
);

export const IconDropDownArrow = icon(
  "IconDropDownArrow",
  () => solid(band("M385 445L512 572L639 445", 86)),
  FONT_SQUARE,
);

const thinChevron = () => band(THIN_CHEVRON, 64);

export const IconThinChevronRight = icon("IconThinChevronRight", () => solid(mirror(thinChevron(), 1024)), {
  ...FONT_SQUARE,
  marker: "IconUniE04D",
});
export const IconThinChevronDown = icon(
  "IconThinChevronDown",
  () => solid(place(thinChevron(), 0, 1024, 1, -90)),
  FONT_SQUARE,
);

const thinnerChevron = () => soften("M3 38L27 16L51 38", 1.5);

export const IconThinnerChevronUp = icon("IconThinnerChevronUp", () => roundOutline(thinnerChevron()));
export const IconThinnerChevronDown = icon("IconThinnerChevronDown", () =>
  roundOutline(flip(thinnerChevron())),
);

export const IconThinArrowUp = icon("IconThinArrowUp", () => roundOutline(flip(THIN_ARROW)));

export const IconRotateArrow = icon(
  "IconRotateArrow",
  () => <path fill="currentColor" d={band("M46 42H18a4 4 0 0 1-4-4V7M4 17L14 7L24 17", 4)} />,
  { frame: "0 0 50 50" },
);

const caret = () => soften("M292 379L634 727H-50z", 40);
const CARET = { frame: "0 0 584 1024" };

export const IconCaretUp = icon("IconCaretUp", () => solid(caret()), CARET);
export const IconCaretDown = icon("IconCaretDown", () => solid(flip(caret(), 1095)), CARET);
