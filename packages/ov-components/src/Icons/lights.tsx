import { icon, outline } from "./icon";
import { box, flip } from "./pen";
import { rays } from "./shapes";

const BULB =
  "M21 37V34.5a8 8 0 0 0-3.2-6.2A14 14 0 1 1 36.2 28.3a8 8 0 0 0-3.2 6.2V37z" +
  "M21 37V42a3 3 0 0 0 3 3H30a3 3 0 0 0 3-3V37M25 45v2a2 2 0 0 0 4 0V45M22 20L27 26L32 20M27 26V37";

export const IconLightbulb0 = icon("IconLightbulb0", () => outline(BULB));
export const IconLightbulb100 = icon("IconLightbulb100", () => outline(BULB + rays(9, 18, 10)));

const PLATE = box(13, 4, 28, 46, 3);
const ROCKER = `${box(20, 13, 14, 28, 1)}M20 28H34M23 34H31`;

export const IconLightSwitchOff = icon("IconLightSwitchOff", () => outline(PLATE + ROCKER));
export const IconLightSwitchOn = icon("IconLightSwitchOn", () => outline(PLATE + flip(ROCKER) + rays(9)));
