import { icon, outline } from "./icon";
import { circle } from "./pen";
import { star } from "./shapes";

export const IconSunny = icon("IconSunny", () => outline(star(27, 27, 8, 25, 18) + circle(27, 27, 13)));
export const IconMoon = icon("IconMoon", () => outline("M25 4A23 23 0 1 0 50 29A18.5 18.5 0 0 1 25 4z"));
export const IconLightning = icon("IconLightning", () => outline("M21 4H38L32 20H43L18 47.5L23.5 29H13z"));
