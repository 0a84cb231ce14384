import { icon, roundOutline, solid } from "./icon";
import { band } from "./pen";

const FONT_SQUARE = "0 0 1024 1024";

const THIN_CHEVRON = () => band("M732 60L280 512L732 964", 64);
export const IconThinChevronLeft = icon("IconThinChevronLeft", () => solid(THIN_CHEVRON()), {
  frame: FONT_SQUARE,
});

const THIN_ARROW = "M27 4V50M8 31L27 50L46 31";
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
