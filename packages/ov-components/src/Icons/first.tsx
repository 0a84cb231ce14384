/**
 * The icons that a start may draw: those of the app's frame, of thermostats and of what tells that something is amiss.
 * Their lines are strokes: the pen would make them heavier and slower.
 */
import { box, circle, gear, PERSON, ROOF, THIN_ARROW, THIN_CHEVRON, WALLS } from "./basics";
import { FONT_SQUARE, icon, outline, roundOutline, solid } from "./icon";

/** A line with round ends and corners. */
const line = (path: string, strokeWidth: number) =>
  roundOutline(path, { strokeWidth, strokeLinejoin: "round" });

// The frame

export const IconHamburgerMenu = icon("IconHamburgerMenu", () =>
  outline("M5 13H49M5 27H49M5 41H49", { strokeLinecap: "round", strokeWidth: "3.4" }),
);

export const IconThinChevronLeft = icon("IconThinChevronLeft", () => line(THIN_CHEVRON, 64), FONT_SQUARE);

export const IconThinArrowDown = icon("IconThinArrowDown", () => roundOutline(THIN_ARROW));

export const IconClose = icon(
  "IconClose",
  () => outline("M64 64L960 960M960 64L64 960", { strokeWidth: 180 }),
  FONT_SQUARE,
);

export const IconPencil = icon("IconPencil", () => (
  <g transform="translate(27 27) rotate(45)">
    {line("M-6 16V-27a3 3 0 0 1 3-3H3a3 3 0 0 1 3 3V16L0 31zM-6 16H-2V12H2V16H6M-6-22H6", 2)}
    {solid("M-2.2 24H2.2L0 31z")}
  </g>
));

// The main menu

export const IconGrid = icon("IconGrid", () => {
  const places = [7.5, 22.15, 36.8];
  return roundOutline(places.flatMap((y) => places.map((x) => box(x, y, 9.7, 9.7, 1.2))).join(""));
});

export const IconListUl = icon("IconListUl", () =>
  roundOutline([12, 22, 32, 42].map((y) => `${box(5, y - 2, 4, 4)}M16 ${y}H49`).join("")),
);

export const IconBuilding = icon(
  "IconBuilding",
  () => (
    <>
      {line("M12 60V6a2 2 0 0 1 2-2H50a2 2 0 0 1 2 2V60M26 60V46H38V60M32 46V60M3 60H61", 2.8)}
      {line("M22 14V20M32 14V20M42 14V20M22 29V35M32 29V35M42 29V35", 4)}
    </>
  ),
  { frame: "0 0 64 64" },
);

export const IconSettings = icon("IconSettings", () =>
  roundOutline(gear(27, 27, 25) + circle(27, 27, 9), { strokeLinejoin: "round" }),
);

export const IconSupport = icon("IconSupport", () =>
  outline(
    "M13 27V25A14 14 0 0 1 41 25V29A14 14 0 0 1 13 29V25M13 25A18 18 0 0 0 28 17A18 18 0 0 0 41 25" +
      `M7 27V25A20 20 0 0 1 47 25M43 25h4a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2h-4z` +
      "M46 36v2a10 10 0 0 1-10 10H30",
    { strokeLinecap: "round", strokeLinejoin: "round" },
  ),
);

export const IconExit = icon("IconExit", () =>
  roundOutline(
    "M35 13V6a2 2 0 0 0-2-2H6a2 2 0 0 0-2 2V48a2 2 0 0 0 2 2H33a2 2 0 0 0 2-2V41M18 27H50M41 18L50 27L41 36",
  ),
);

// Users

export const IconUser = icon("IconUser", () => (
  <>
    {line(circle(27, 27, 23), 2)}
    {solid(PERSON)}
  </>
));

const bust = () => (
  <>
    {line(circle(17.2, 27, 14.6), 1.2)}
    <path transform="translate(0.06 9.86) scale(0.635)" d={PERSON} />
  </>
);

export const IconUserMobile = icon("IconUserMobile", () => (
  <>
    {bust()}
    {line(
      "M41.5 35.5H36a1.5 1.5 0 0 1-1.5-1.5V20a1.5 1.5 0 0 1 1.5-1.5h9a1.5 1.5 0 0 1 1.5 1.5V22M34.5 31.5H41.5" +
        `${box(44, 24.5, 7, 11, 1.2)}M44 32.5H51`,
      1.2,
    )}
    {solid(circle(39, 33.5, 0.8) + circle(47.5, 34, 0.6))}
  </>
));

export const IconUserBrowser = icon("IconUserBrowser", () => (
  <>
    {bust()}
    {outline(`${box(34.5, 20, 16.5, 14, 1)}M34.5 25H51M36 22.5h1M38 22.5h1${box(41, 21.7, 8.5, 1.6)}`, {
      strokeWidth: "1",
    })}
  </>
));

// Thermostats and batteries

export const IconThermostat = icon("IconThermostat", () =>
  roundOutline(
    `M19 34.5V8a5 5 0 0 1 10 0V34.5A9 9 0 1 1 19 34.5z${circle(24, 42, 4.5)}M24 10V37.5` +
      // The temperature often stands close to the right.
      "M33 8h5M33 13h3M33 18h5M33 23h3M33 28h5",
  ),
);

const OCCUPANCY = { frame: "0 0 64 64" };
const vantorHouse = () => line("M4 32L32 6L60 32M11 25.5V58H53V25.5M43 16.2V8H50V22.7", 3);

export const IconVantorUnoccupied = icon("IconVantorUnoccupied", vantorHouse, OCCUPANCY);

export const IconVantorOccupied = icon(
  "IconVantorOccupied",
  () => (
    <>
      {vantorHouse()}
      {solid(box(27, 30, 10, 14, 2))}
      {line("M26 32V42M38 32V42M29.5 42V53M34.5 42V53", 3.4)}
      <circle cx="32" cy="24.5" r="3.6" />
    </>
  ),
  OCCUPANCY,
);

const circledArrow = (name: string, transform: string) =>
  icon(
    name,
    () => (
      <>
        <g transform={transform}>{line("M20 32V8M9 19L20 8L31 19", 3.4)}</g>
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

export const IconHomeMode = icon("IconHomeMode", () => roundOutline(ROOF + WALLS));

const BATTERY = `${box(13, 6.5, 28, 44, 6)}M21 6.5v-1a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v1`;

const charged = (name: string, bars: number) =>
  icon(name, () => {
    const levels = [36, 23, 10].slice(0, bars);
    return (
      <>
        {line(BATTERY, 2)}
        {solid(levels.map((y) => box(15.5, y, 23, 11, 1)).join(""))}
      </>
    );
  });

export const IconBatteryEmpty = icon("IconBatteryEmpty", () => outline(BATTERY));
export const IconBatteryLow = charged("IconBatteryLow", 1);
export const IconBatteryMostlyFull = charged("IconBatteryMostlyFull", 2);
export const IconBatteryFull = charged("IconBatteryFull", 3);

// What is amiss

export const IconWarning = icon(
  "IconWarning",
  () =>
    outline(
      "M29.6 9.6L49 44a3 3 0 0 1-2.6 4.5H7.6A3 3 0 0 1 5 44L24.4 9.6a3 3 0 0 1 5.2 0zM27 20V35M27 39V42",
    ),
  { marker: "IconWarning3" },
);

/** The cloud leaves room for the ends of the line that strikes it out. */
export const IconCloudOff = icon("IconCloudOff", () =>
  outline(
    "M14 43a10.5 10.5 0 0 1 0-21A13 13 0 0 1 15 19.9M19.9 14.9A13 13 0 0 1 39 23.5A9.8 9.8 0 0 1 46.3 40.8" +
      "M39 43H14M6 6L48 48",
  ),
);

export const IconSad = icon(
  "IconSad",
  () => (
    <>
      {roundOutline(`${circle(25, 25, 23)}M15 37a13 13 0 0 1 20 0`)}
      {solid(circle(17, 22, 3) + circle(33, 22, 3))}
    </>
  ),
  { frame: "0 0 50 50" },
);
