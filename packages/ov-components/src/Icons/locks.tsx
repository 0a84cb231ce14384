import { icon, outline, roundOutline, solid } from "./icon";
import { band, box, circle, outside, place } from "./pen";

const BODY = `${box(9, 25, 36, 25, 2)}${circle(27, 34, 3)}M27 37V42`;

export const IconLocked = icon("IconLocked", () => roundOutline(`${BODY}M16 25V15a11 11 0 0 1 22 0V25`));
export const IconUnlocked = icon("IconUnlocked", () =>
  roundOutline(BODY + place("M0 0V-10a10.5 10.5 0 0 1 21 0V-4", 17, 25, 1, -20)),
);

export const IconLockUnknown = icon("IconLockUnknown", () => {
  const padlock = `${box(17, 28, 32, 22, 2)}${circle(33, 36, 2.5)}M33 38.5V43M24 28V20a9 9 0 0 1 18 0V28`;
  return outline(`${outside(padlock, 17, 18, 13)}${circle(17, 18, 13)}M17 10V20M17 23V26`);
});

export const IconKey = icon("IconKey", () => {
  const key = "M-4 11.3V34L0 38L4 34V32H8V27H4V24H8V19H4V11.3A12 12 0 1 0-4 11.3z";
  return outline(place(`${key}M-5.5-2a5.5 5.5 0 0 1 11 0z`, 36, 18, 1, 45));
});

export const IconShield = icon("IconShield", () =>
  solid(band("M27 4A32 32 0 0 0 46 11V25A28 28 0 0 1 27 50A28 28 0 0 1 8 25V11A32 32 0 0 0 27 4z", 2)),
);
