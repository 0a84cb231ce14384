import { icon, roundOutline, solid } from "./icon";
import { band, box, circle, cut, outside, place } from "./pen";

const BELL = "M9 41A20 20 0 0 0 15 27V21a12 12 0 0 1 24 0V27A20 20 0 0 0 45 41z";

export const IconBell = icon("IconBell", () =>
  solid(`${circle(27, 7.5, 4)}${BELL}M20 45H34a7 7 0 0 1-14 0z`),
);

const doorbell = () =>
  box(16, 3, 22, 48, 4) + cut(place(BELL, 18, 5.5, 0.33)) + cut(circle(27, 35, 7)) + circle(27, 35, 4);

export const IconDoorbellWaiting = icon("IconDoorbellWaiting", () => solid(doorbell()));
export const IconDoorbellTriggered = icon("IconDoorbellTriggered", () =>
  solid(
    doorbell() +
      band(
        "M12.5 27a13 13 0 0 0 0 16M7 22a21 21 0 0 0 0 26M41.5 27a13 13 0 0 1 0 16M47 22a21 21 0 0 1 0 26",
        2,
      ),
  ),
);

const SIREN = `M16 42L19.5 21a7.6 7.6 0 0 1 15 0L38 42${box(11, 42, 32, 7, 1)}`;

export const IconSiren = icon("IconSiren", () => roundOutline(SIREN));
export const IconSirenOn = icon("IconSirenOn", () =>
  roundOutline(`${SIREN}M16 11L13 5M11 22L4 19M10 31L3 33M38 11L41 5M43 22L50 19M44 31L51 33`),
);

/** The parts of a mouse trap, seen from the side. */
const BOARD = box(3, 44, 48, 6, 1);
const SPRING = circle(9, 40, 4);
const CHEESE = `M19 44V32L41 18A13 13 0 0 1 50 31V44M19 32H50${circle(27, 38.2, 2.2)}M37 32a3.5 3.5 0 0 0 7 0`;

export const IconMouseTrapArmed = icon("IconMouseTrapArmed", () =>
  roundOutline(`${BOARD}${SPRING}${CHEESE}M8 36L4 10`),
);
export const IconMouseTrapDisarmed = icon("IconMouseTrapDisarmed", () =>
  roundOutline(`${BOARD}${SPRING}M13 39H46V44M19 10L37 28M37 10L19 28`),
);
export const IconMouseTrapTripped = icon("IconMouseTrapTripped", () => {
  const mouse = `${outside("M14 44A14 14 0 0 1 38 34L50 44", 33, 31.5, 5)}${circle(33, 31.5, 5)}M39 40v.01M14 44H11A7 7 0 0 1 5 33`;
  return roundOutline(`${BOARD}${mouse}M16 22L13 15M27 19V11M38 22L41 15`);
});
