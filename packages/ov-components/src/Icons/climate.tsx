import { ROOF, WALLS } from "./house";
import { icon, roundOutline, solid } from "./icon";
import { band, box, circle } from "./pen";

export const IconThermostat = icon("IconThermostat", () =>
  roundOutline(
    `M19 34.5V8a5 5 0 0 1 10 0V34.5A9 9 0 1 1 19 34.5z${circle(24, 42, 4.5)}M24 10V37.5` +
      "M34 8h8M34 13h4M34 18h8M34 23h4M34 28h8",
  ),
);

export const IconThermostatMode = icon("IconThermostatMode", () => {
  const wave = "a4.5 4.5 0 0 1 6 0a4.5 4.5 0 0 0 6 0a4.5 4.5 0 0 1 6 0a4.5 4.5 0 0 0 6 0";
  return roundOutline(`${ROOF}${WALLS}M15 26${wave}M15 33${wave}M15 40${wave}`);
});

/** Half a sun, half a snowflake. */
export const IconClimate = icon("IconClimate", () =>
  roundOutline(
    "M27 3V51M27 17a10 10 0 0 0 0 20M12 27H4M16.4 16.4L10.7 10.7M16.4 37.6L10.7 43.3" +
      "M27 27H50M27 27L43.3 10.7M27 27L43.3 43.3M47 22L42 27L47 32M37 10V17H44M37 44V37H44",
  ),
);

const OCCUPANCY = { frame: "0 0 64 64" };
const VANTOR_HOUSE = "M4 32L32 6L60 32M11 25.5V58H53V25.5M43 16.2V8H50V22.7";

export const IconVantorUnoccupied = icon(
  "IconVantorUnoccupied",
  () => solid(band(VANTOR_HOUSE, 3)),
  OCCUPANCY,
);

export const IconVantorOccupied = icon(
  "IconVantorOccupied",
  () => (
    <>
      {solid(band(VANTOR_HOUSE, 3))}
      {solid(box(27, 30, 10, 14, 2) + band("M26 32V42M38 32V42M29.5 42V53M34.5 42V53", 3.4))}
      <circle cx="32" cy="24.5" r="3.6" />
    </>
  ),
  OCCUPANCY,
);
