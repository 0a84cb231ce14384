/** Icons of doors and windows that are open, closed, locked or unlocked. */
import { icon, solid } from "./icon";
import { band, box, circle, cut, mirror, outside, place } from "./pen";

const WEIGHT = 44;
const lines = (path: string) => band(path, WEIGHT);
const pair = (path: string, width: number) => path + mirror(path, width);
const opening = (name: string, width: number, draw: () => string) =>
  icon(name, () => solid(draw()), { frame: `0 0 ${width} 1024` });

interface Kind {
  width: number;
  closed: () => string;
  /** The disc at the lower right corner, which shows whether a closed window or door is locked. */
  badge: { x: number; y: number; radius: number };
  badgedWidth: number;
}

const CASEMENT: Kind = {
  width: 638,
  closed: () => box(25, 25, 588, 974) + box(100, 100, 438, 824),
  badge: { x: 543, y: 837, radius: 180 },
  badgedWidth: 730,
};
const DOUBLE_HUNG: Kind = {
  width: 539,
  // Two lines close to each other show the bar between the upper and the lower half of the window.
  closed: () =>
    `${box(25, 25, 489, 974)}${box(98, 98, 343, 828)}M269.5 98V926M98 305H441M98 503H441M98 521H441M98 719H441`,
  badge: { x: 457, y: 852, radius: 165 },
  badgedWidth: 629,
};
const HINGED: Kind = {
  width: 1088,
  closed: () => `M25 999V25H1063V999M544 25V999${pair("M100 999V100H470V999zM400 500V620", 1088)}`,
  badge: { x: 933, y: 836, radius: 181 },
  badgedWidth: 1121,
};
const SLIDING: Kind = {
  width: 1237,
  closed: () => `${box(25, 25, 1187, 974)}M618.5 25V999${pair(box(100, 100, 443, 824), 1237)}`,
  badge: { x: 1090, y: 836, radius: 181 },
  badgedWidth: 1278,
};

const closed = (name: string, kind: Kind) => opening(name, kind.width, () => lines(kind.closed()));

export const IconCasementWindowClosed = closed("IconCasementWindowClosed", CASEMENT);
export const IconDoubleHungWindowClosed = closed("IconDoubleHungWindowClosed", DOUBLE_HUNG);
export const IconHingedDoorClosed = closed("IconHingedDoorClosed", HINGED);
export const IconSlidingDoorClosed = closed("IconSlidingDoorClosed", SLIDING);

// The symbols for locked, unlocked and unknown, which are cut out of a disc with a radius of 100. The parts of a symbol
// must not overlap, since nothing would be cut out there.
const KEYHOLE = circle(0, 20, 10) + box(-5, 24, 10, 22);
const LOCKED = () =>
  `${cut("M-46-8H-34V-30A34 34 0 0 1 34-30V-8H46V58H-46z")}M-18-8V-30A18 18 0 0 1 18-30V-8z${KEYHOLE}`;
const UNLOCKED = () =>
  place(cut("M-46-8H-40V-30A18 18 0 0 0-76-30V-8H-92V-30A34 34 0 0 1-24-30V-8H46V58H-46z") + KEYHOLE, 18, 0);
const UNKNOWN = () => cut(box(-12, -60, 24, 24) + box(-12, -24, 24, 84));

/**
 * Draws a closed window or door with a badge that shows `mark`. The window or door is a little smaller than without a
 * badge.
 */
function drawBadged(kind: Kind, mark: () => string): string {
  const { x, y, radius } = kind.badge;
  const gap = 22 + WEIGHT / 2;
  return (
    lines(outside(place(kind.closed(), 0, 0, 0.916), x, y, radius + gap)) +
    circle(x, y, radius) +
    place(mark(), x, y, radius / 100)
  );
}

const badged = (name: string, kind: Kind, mark: () => string) =>
  opening(name, kind.badgedWidth, () => drawBadged(kind, mark));

/** Draws a closed casement window with a badge and, unlike the other icons, with a margin around it. */
const casementLock = (name: string, mark: () => string) =>
  opening(name, 809, () => place(drawBadged(CASEMENT, mark), 162, 138, 0.705));

export const IconCasementWindowClosedLocked = casementLock("IconCasementWindowClosedLocked", LOCKED);
export const IconCasementWindowClosedUnlocked = casementLock("IconCasementWindowClosedUnlocked", UNLOCKED);
export const IconCasementWindowUnknown = badged("IconCasementWindowUnknown", CASEMENT, UNKNOWN);

export const IconDoubleHungWindowClosedLocked = badged(
  "IconDoubleHungWindowClosedLocked",
  DOUBLE_HUNG,
  LOCKED,
);
export const IconDoubleHungWindowClosedUnlocked = badged(
  "IconDoubleHungWindowClosedUnlocked",
  DOUBLE_HUNG,
  UNLOCKED,
);
export const IconDoubleHungWindowUnknown = badged("IconDoubleHungWindowUnknown", DOUBLE_HUNG, UNKNOWN);

export const IconHingedDoorClosedLocked = badged("IconHingedDoorClosedLocked", HINGED, LOCKED);
export const IconHingedDoorClosedUnlocked = badged("IconHingedDoorClosedUnlocked", HINGED, UNLOCKED);
export const IconHingedDoorUnknown = badged("IconHingedDoorUnknown", HINGED, UNKNOWN);

export const IconSlidingDoorClosedLocked = badged("IconSlidingDoorClosedLocked", SLIDING, LOCKED);
export const IconSlidingDoorClosedUnlocked = badged("IconSlidingDoorClosedUnlocked", SLIDING, UNLOCKED);
export const IconSlidingDoorUnknown = badged("IconSlidingDoorUnknown", SLIDING, UNKNOWN);

// The open window or door hides a part of the frame, so the frame's lines end at the edge of the window or door.
export const IconCasementWindowOpen = opening("IconCasementWindowOpen", 548, () =>
  lines("M240 120H25V904H240M100 170L523 25V999L100 854z"),
);
export const IconHingedDoorOpen = opening("IconHingedDoorOpen", 936, () => {
  const leaf = "M200 115H25V909H200M100 158L400 25V999L100 866zM340 480V600";
  return lines(`${pair(leaf, 936)}M400 115H536M400 909H536`);
});
export const IconDoubleHungWindowOpen = opening("IconDoubleHungWindowOpen", 738, () =>
  lines(
    `${box(176, 90, 414, 826)}${box(245, 160, 276, 686)}M383 160V628M245 345H521M245 455H521M245 610H521M245 628H521`,
  ),
);
export const IconSlidingDoorOpen = opening("IconSlidingDoorOpen", 1237, () =>
  lines(`${box(25, 25, 1187, 974)}M366 100H100V924H366${box(366, 100, 443, 824)}`),
);
