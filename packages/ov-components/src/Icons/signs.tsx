import { IconBase, type IconProps } from "ov-components/IconBase";
import { type ReactNode, useId } from "react";
import { icon, outline, roundOutline, solid } from "./icon";
import { band, box, circle, cut, place, soften } from "./pen";
import { plus } from "./shapes";

const FONT_SQUARE = { frame: "0 0 1024 1024" };
const DISC = { frame: "0 0 876 1024" };
const disc = () => circle(438, 512, 438);

/** Draws a check mark whose arms form a right angle. Its lowest point is at `x` and `y`. */
function tick(x: number, y: number, short: number, long: number, weight: number): string {
  const side = weight / Math.SQRT2;
  return soften(
    `M${x} ${y}l${-short} ${-short}l${side} ${-side}L${x} ${y - 2 * side}` +
      `L${x + long - side} ${y - long - side}l${side} ${side}z`,
    weight / 6,
  );
}

export const IconPlus = icon("IconPlus", () => solid(band("M512 120V904M120 512H904", 102)), FONT_SQUARE);
export const IconMinus = icon("IconMinus", () => solid(band("M120 512H904", 102)), FONT_SQUARE);

export const IconPlusSign = icon(
  "IconPlusSign",
  () => solid(disc() + cut(place(plus(260, 130), 438, 512))),
  DISC,
);
export const IconMinusSign = icon(
  "IconMinusSign",
  () => solid(disc() + cut(box(178, 447, 520, 130, 22))),
  DISC,
);
export const IconRemoveSign = icon(
  "IconRemoveSign",
  () => solid(disc() + cut(place(plus(260, 130), 438, 512, 1, 45))),
  DISC,
);

export const IconRemove = icon("IconRemove", () => solid(band("M134 280L670 816M670 280L134 816", 150)), {
  frame: "0 0 804 1024",
});
export const IconVantorRemove = icon("IconVantorRemove", () => solid(band("M4 4L60 60M60 4L4 60", 7)), {
  frame: "0 0 64 64",
});
export const IconClose = icon("IconClose", () => solid(place(plus(634, 180), 512, 512, 1, 45)), FONT_SQUARE);

export const IconCheckmark = icon("IconCheckmark", () => solid(tick(366, 932, 366, 658, 200)), FONT_SQUARE);
export const IconCheckSign = icon(
  "IconCheckSign",
  () => solid(box(0, 73, 878, 878, 120) + cut(tick(360, 770, 235, 400, 130))),
  { frame: "0 0 878 1024" },
);
export const IconCheck = icon("IconCheck", () =>
  roundOutline("M38 7H8a3 3 0 0 0-3 3V46a3 3 0 0 0 3 3H44a3 3 0 0 0 3-3V24M15 24L26 35L50 8"),
);

interface CheckmarkProps extends IconProps {
  checked?: boolean;
  /** Shown inside the icon's ring, such as the number of a step. */
  children?: ReactNode;
}

export function IconCircledCheckmark({ checked = false, children, ...props }: CheckmarkProps) {
  return (
    <IconBase viewBox="0 0 32 32" {...props} data-component-name="IconCircledCheckmark">
      {outline(circle(16, 16, 12))}
      {checked && outline("M22 12L15.5 19.5L11 15.5")}
      {children ? (
        <text x="16" y="16" dy="0.35em" textAnchor="middle" fontSize="0.65em" fill="currentColor">
          {children}
        </text>
      ) : null}
    </IconBase>
  );
}

export const IconCircle = icon("IconCircle", () => solid(circle(439, 512, 439)), { frame: "0 0 878 1024" });

interface GradientProps extends IconProps {
  colorTop: string;
  colorBottom: string;
}

export function IconCircleGradient({ colorTop, colorBottom, ...props }: GradientProps) {
  // Each ring defines its own gradient: a shared one wouldn't work while the element that defines it is hidden.
  const gradient = `gradient-${useId()}`;
  return (
    <IconBase viewBox="0 0 100 100" {...props} data-component-name="IconCircleGradient">
      <defs>
        <linearGradient id={gradient} x1="0%" y1="0%" x2="0%" y2="100%">
          <stop offset="0%" stopColor={colorTop} />
          <stop offset="100%" stopColor={colorBottom} />
        </linearGradient>
      </defs>
      <circle cx="50" cy="50" r="47" fill="none" strokeWidth="3" stroke={`url(#${gradient})`} />
    </IconBase>
  );
}
