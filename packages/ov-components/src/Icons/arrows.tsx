import { icon, roundOutline, solid } from "./icon";
import { band, flip, mirror, place, soften } from "./pen";

const FONT_SQUARE = "0 0 1024 1024";

/**
 * Draws an arrowhead of two lines that points right, with the tip at the origin. `reach` is how far the lines extend
 * to the left, `weight` how thick they are.
 */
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
  { frame: FONT_SQUARE },
);

const thinChevron = () => band("M732 60L280 512L732 964", 64);

export const IconThinChevronLeft = icon("IconThinChevronLeft", () => solid(thinChevron()), {
  frame: FONT_SQUARE,
});
export const IconThinChevronRight = icon("IconThinChevronRight", () => solid(mirror(thinChevron(), 1024)), {
  frame: FONT_SQUARE,
  marker: "IconUniE04D",
});
export const IconThinChevronDown = icon(
  "IconThinChevronDown",
  () => solid(place(thinChevron(), 0, 1024, 1, -90)),
  { frame: FONT_SQUARE },
);

const thinnerChevron = () => soften("M3 38L27 16L51 38", 1.5);

export const IconThinnerChevronUp = icon("IconThinnerChevronUp", () => roundOutline(thinnerChevron()));
export const IconThinnerChevronDown = icon("IconThinnerChevronDown", () =>
  roundOutline(flip(thinnerChevron())),
);

const THIN_ARROW = "M27 4V50M8 31L27 50L46 31";

export const IconThinArrowUp = icon("IconThinArrowUp", () => roundOutline(flip(THIN_ARROW)));
export const IconThinArrowDown = icon("IconThinArrowDown", () => roundOutline(THIN_ARROW));

const circledArrow = (name: string, transform: string) =>
  icon(
    name,
    () => (
      <>
        <g transform={transform}>{solid(band("M20 32V8M9 19L20 8L31 19", 3.4))}</g>
        <ellipse
          cx="20"
          cy="20"
          rx="17"
          ry="17"
          fill="none"
          stroke="currentColor"
          strokeWidth="2"
          vectorEffect="non-scaling-stroke"
        />
      </>
    ),
    { frame: "0 0 40 40" },
  );

export const IconCircledArrowUp = circledArrow("IconCircledArrowUp", "matrix(0.5,0,0,0.5,10,10)");
export const IconCircledArrowDown = circledArrow("IconCircledArrowDown", "matrix(0.5,0,0,-0.5,10,30)");

export const IconRotateArrow = icon(
  "IconRotateArrow",
  () => <path fill="currentColor" d={band("M46 42H18a4 4 0 0 1-4-4V7M4 17L14 7L24 17", 4)} />,
  { frame: "0 0 50 50" },
);

const caret = () => soften("M292 379L634 727H-50z", 40);
const CARET = { frame: "0 0 584 1024" };

export const IconCaretUp = icon("IconCaretUp", () => solid(caret()), CARET);
export const IconCaretDown = icon("IconCaretDown", () => solid(flip(caret(), 1095)), CARET);
