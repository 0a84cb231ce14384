import { icon, outline, roundOutline, solid } from "./icon";
import { band, box, circle, place } from "./pen";
import { ROOF, WALLS } from "./shapes";

export const IconThermostat = icon("IconThermostat", () =>
  roundOutline(
    `M19 34.5V8a5 5 0 0 1 10 0V34.5A9 9 0 1 1 19 34.5z${circle(24, 42, 4.5)}M24 10V37.5` +
      // The thermometer's scale. Its lines are short, since the temperature is often shown to the right of them.
      "M33 8h5M33 13h3M33 18h5M33 23h3M33 28h5",
  ),
);

export const IconThermostatMode = icon("IconThermostatMode", () => {
  const wave = "a4.5 4.5 0 0 1 6 0a4.5 4.5 0 0 0 6 0a4.5 4.5 0 0 1 6 0a4.5 4.5 0 0 0 6 0";
  return roundOutline(`${ROOF}${WALLS}M15 26${wave}M15 33${wave}M15 40${wave}`);
});

/** Shows half a sun beside half a snowflake. */
export const IconClimate = icon("IconClimate", () => {
  const arm = "M0 0V-24M-5.5-21L0-15L5.5-21";
  return roundOutline(
    `M27 17a10 10 0 0 0 0 20M12 27H4M16.4 16.4L10.7 10.7M16.4 37.6L10.7 43.3M27 3V51M27 12L33 6M27 42L33 48` +
      place(arm, 27, 27, 1, 60) +
      place(arm, 27, 27, 1, 120),
  );
});

const OCCUPANCY = { frame: "0 0 64 64" };
// Draws lines as SVG strokes, which is faster than computing their outlines with `band`. Every dashboard shows these
// icons first.
const stroke = (path: string, strokeWidth: number) =>
  roundOutline(path, { strokeWidth, strokeLinejoin: "round" });
const vantorHouse = () => stroke("M4 32L32 6L60 32M11 25.5V58H53V25.5M43 16.2V8H50V22.7", 3);

export const IconVantorUnoccupied = icon("IconVantorUnoccupied", vantorHouse, OCCUPANCY);

export const IconVantorOccupied = icon(
  "IconVantorOccupied",
  () => (
    <>
      {vantorHouse()}
      {solid(box(27, 30, 10, 14, 2))}
      {stroke("M26 32V42M38 32V42M29.5 42V53M34.5 42V53", 3.4)}
      <circle cx="32" cy="24.5" r="3.6" />
    </>
  ),
  OCCUPANCY,
);

export const IconFire = icon("IconFire", () =>
  solid(
    "M29 1C31 12 45 20 45 36A18 18 0 0 1 9 36C9 28 13 23 16 18C17 22 18 24 21 25C20 16 23 7 29 1z" +
      "M28 30C27 35 20 37 20 43.5A7.5 7.5 0 0 0 35 43.5C35 38 30 36 28 30z",
  ),
);

export const IconSnowflake = icon("IconSnowflake", () => {
  const arm = "M0 0V-24M-6-20L0-14L6-20";
  return solid(band([0, 60, 120, 180, 240, 300].map((turn) => place(arm, 27, 27, 1, turn)).join(""), 2.6));
});

export const IconEnergyMeter = icon("IconEnergyMeter", () =>
  outline(
    `M5 36V14A10 10 0 0 1 15 4H39A10 10 0 0 1 49 14V36z${box(10, 11, 13, 7, 1)}${circle(36, 20, 9)}${circle(36, 20, 1)}` +
      `${circle(19, 26, 1)}M8 36V48a2 2 0 0 0 2 2H44a2 2 0 0 0 2-2V36` +
      [15, 23, 31, 39].map((x) => circle(x, 43, 1)).join(""),
  ),
);
