/** Doors and windows that tell whether they are open, closed, locked or unlocked. */
import { icon, solid } from "./icon";
import { band, box, circle, cut, mirror, outside, place } from "./pen";

const WEIGHT = 44;
const frame = (width: number) => ({ frame: `0 0 ${width} 1024` });
const lines = (path: string) => band(path, WEIGHT);
const pair = (path: string, width: number) => path + mirror(path, width);

const casement = () => box(25, 25, 588, 974) + box(100, 100, 438, 824);
// The rail on which the sashes meet is two lines, and so thicker than the bars.
const doubleHung = () =>
  `${box(25, 25, 489, 974)}${box(98, 98, 343, 828)}M269.5 98V926M98 305H441M98 503H441M98 521H441M98 719H441`;
const hinged = () => `M25 999V25H1063V999M544 25V999${pair("M100 999V100H470V999zM400 500V620", 1088)}`;
const sliding = () => `${box(25, 25, 1187, 974)}M618.5 25V999${pair(box(100, 100, 443, 824), 1237)}`;

const closed = (name: string, picture: () => string, width: number) =>
  icon(name, () => solid(lines(picture())), frame(width));

export const IconCasementWindowClosed = closed("IconCasementWindowClosed", casement, 638);
export const IconDoubleHungWindowClosed = closed("IconDoubleHungWindowClosed", doubleHung, 539);
export const IconHingedDoorClosed = closed("IconHingedDoorClosed", hinged, 1088);
export const IconSlidingDoorClosed = closed("IconSlidingDoorClosed", sliding, 1237);

// Marks are cut out of a disc of radius 100: where two cuts overlapped, the disc would show again.
const KEYHOLE = circle(0, 20, 10) + box(-5, 24, 10, 22);
const LOCKED = () =>
  `${cut("M-46-8H-34V-30A34 34 0 0 1 34-30V-8H46V58H-46z")}M-18-8V-30A18 18 0 0 1 18-30V-8z${KEYHOLE}`;
const UNLOCKED = () =>
  place(cut("M-46-8H-40V-30A18 18 0 0 0-76-30V-8H-92V-30A34 34 0 0 1-24-30V-8H46V58H-46z") + KEYHOLE, 18, 0);
const UNKNOWN = () => cut(box(-12, -60, 24, 24) + box(-12, -24, 24, 84));

interface Badge {
  x: number;
  y: number;
  radius: number;
}

/** The closed picture, smaller, its lines ending short of a disc at the lower right that carries the mark. */
function badged(picture: string, { x, y, radius }: Badge, mark: string): string {
  const gap = 22 + WEIGHT / 2;
  return (
    lines(outside(place(picture, 0, 0, 0.916), x, y, radius + gap)) +
    circle(x, y, radius) +
    place(mark, x, y, radius / 100)
  );
}

const withBadge = (name: string, picture: () => string, badge: Badge, mark: () => string, width: number) =>
  icon(name, () => solid(badged(picture(), badge, mark())), frame(width));

const CASEMENT_BADGE = { x: 558, y: 852, radius: 165 };
const casementLock = (name: string, mark: () => string) =>
  icon(name, () => solid(place(badged(casement(), CASEMENT_BADGE, mark()), 162, 138, 0.705)), frame(809));

export const IconCasementWindowClosedLocked = casementLock("IconCasementWindowClosedLocked", LOCKED);
export const IconCasementWindowClosedUnlocked = casementLock("IconCasementWindowClosedUnlocked", UNLOCKED);
export const IconCasementWindowUnknown = withBadge(
  "IconCasementWindowUnknown",
  casement,
  CASEMENT_BADGE,
  UNKNOWN,
  730,
);

const HUNG_BADGE = { x: 472, y: 867, radius: 150 };
export const IconDoubleHungWindowClosedLocked = withBadge(
  "IconDoubleHungWindowClosedLocked",
  doubleHung,
  HUNG_BADGE,
  LOCKED,
  629,
);
export const IconDoubleHungWindowClosedUnlocked = withBadge(
  "IconDoubleHungWindowClosedUnlocked",
  doubleHung,
  HUNG_BADGE,
  UNLOCKED,
  629,
);
export const IconDoubleHungWindowUnknown = withBadge(
  "IconDoubleHungWindowUnknown",
  doubleHung,
  HUNG_BADGE,
  UNKNOWN,
  629,
);

const HINGED_BADGE = { x: 933, y: 836, radius: 181 };
export const IconHingedDoorClosedLocked = withBadge(
  "IconHingedDoorClosedLocked",
  hinged,
  HINGED_BADGE,
  LOCKED,
  1121,
);
export const IconHingedDoorClosedUnlocked = withBadge(
  "IconHingedDoorClosedUnlocked",
  hinged,
  HINGED_BADGE,
  UNLOCKED,
  1121,
);
export const IconHingedDoorUnknown = withBadge("IconHingedDoorUnknown", hinged, HINGED_BADGE, UNKNOWN, 1121);

const SLIDING_BADGE = { x: 1090, y: 836, radius: 181 };
export const IconSlidingDoorClosedLocked = withBadge(
  "IconSlidingDoorClosedLocked",
  sliding,
  SLIDING_BADGE,
  LOCKED,
  1278,
);
export const IconSlidingDoorClosedUnlocked = withBadge(
  "IconSlidingDoorClosedUnlocked",
  sliding,
  SLIDING_BADGE,
  UNLOCKED,
  1278,
);
export const IconSlidingDoorUnknown = withBadge(
  "IconSlidingDoorUnknown",
  sliding,
  SLIDING_BADGE,
  UNKNOWN,
  1278,
);

/** A sash or leaf that swings towards the viewer hides the frame behind it, so the frame stops at its edge. */
export const IconCasementWindowOpen = icon(
  "IconCasementWindowOpen",
  () => solid(lines("M240 120H25V904H240M100 170L523 25V999L100 854z")),
  frame(548),
);
export const IconDoubleHungWindowOpen = icon(
  "IconDoubleHungWindowOpen",
  () =>
    solid(lines(`${box(176, 90, 414, 826)}${box(245, 155, 276, 500)}M383 155V655M245 350H521M245 470H521`)),
  frame(738),
);
export const IconHingedDoorOpen = icon(
  "IconHingedDoorOpen",
  () =>
    solid(
      lines(
        `${pair("M200 115H25V909H200M100 158L400 25V999L100 866zM340 480V600", 936)}M400 115H536M400 909H536`,
      ),
    ),
  frame(936),
);
export const IconSlidingDoorOpen = icon(
  "IconSlidingDoorOpen",
  () => solid(lines(`${box(25, 25, 1187, 974)}M366 100H100V924H366${box(366, 100, 443, 824)}`)),
  frame(1237),
);
