import { icon, roundOutline, solid } from "./icon";
import { band, box, circle, cut, place } from "./pen";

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

/** A mouse trap from the side: a board, a spring and whatever its arm does. */
const TRAP = `${box(3, 43, 48, 6, 1)}${circle(10, 38, 4)}`;
const CHEESE = `M24 32L50 19V42H24zM24 32H50${circle(32, 37, 1.5)}${circle(42, 37, 1.5)}`;
const ARM_DOWN = "M14 36H48V42";

export const IconMouseTrapArmed = icon("IconMouseTrapArmed", () =>
  roundOutline(`${TRAP}M9 34L4 12${CHEESE}`),
);
export const IconMouseTrapDisarmed = icon("IconMouseTrapDisarmed", () => roundOutline(TRAP + ARM_DOWN));
export const IconMouseTrapTripped = icon("IconMouseTrapTripped", () =>
  roundOutline(`${TRAP}${ARM_DOWN}M30 29L25 20M38 28V17M46 29L51 20`),
);
