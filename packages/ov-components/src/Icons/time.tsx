import { icon, outline } from "./icon";
import { box, circle } from "./pen";

export const IconScheduling = icon("IconScheduling", () =>
  outline("M3 7H51V47H3zM3 15H51M3 23H51M3 31H51M3 39H51M11 7V47", {
    strokeLinecap: "round",
    strokeLinejoin: "round",
  }),
);

/** Bars of a chart under a clock. */
export const IconRuntimeHistory = icon("IconRuntimeHistory", () =>
  outline(
    `M3 50H51${box(7, 30, 8, 20)}${box(21, 22, 8, 28)}${box(35, 34, 8, 16)}${circle(39, 16, 11)}M39 9V16H45`,
  ),
);
