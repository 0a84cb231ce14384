import { icon, outline, roundOutline } from "./icon";
import { circle, soften } from "./pen";

export const IconDigit = icon("IconDigit", () => <circle cx="28.62" cy="28" r="14" stroke="currentColor" />);
export const IconEmptyDigit = icon("IconEmptyDigit", () => (
  <circle cx="28.62" cy="28" r="14" stroke="currentColor" fill="none" />
));

export const IconDeletePinpad = icon("IconDeletePinpad", () =>
  roundOutline(`${soften("M18 10H51V44H18L3 27z", 2)}M27 20L41 34M41 20L27 34`),
);

const EYE = "M3 27A30 30 0 0 1 51 27A30 30 0 0 1 3 27zM16.7 16.8A12 12 0 1 0 37.3 16.8";

export const IconPasswordVisible = icon("IconPasswordVisible", () => outline(EYE + circle(27, 23, 5)));
export const IconPasswordNotVisible = icon("IconPasswordNotVisible", () =>
  outline(`${EYE}${circle(27, 24, 5)}M6 6L48 48`),
);

export const IconForgotPassword = icon(
  "IconForgotPassword",
  () => (
    <>
      {roundOutline(circle(38, 38, 11))}
      {outline("M22 42H1V39A13 13 0 0 1 10 26.5L15.5 24A11.5 11.5 0 1 1 27.5 24L34 27")}
      <path d="M21 41H27.4L27.8 43H21z" />
      <text transform="matrix(1 0 0 1 34 44)" fontSize="18px" fill="currentColor" stroke="currentColor">
        ?
      </text>
    </>
  ),
  { frame: "0 0 50 50" },
);
