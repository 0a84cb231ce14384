import { icon, outline, roundOutline } from "./icon";
import { box, circle, place } from "./pen";

export const IconScheduling = icon("IconScheduling", () =>
  outline("M3 7H51V47H3zM3 15H51M3 23H51M3 31H51M3 39H51M11 7V47", {
    strokeLinecap: "round",
    strokeLinejoin: "round",
  }),
);

/** A bar chart with a clock above it. */
export const IconRuntimeHistory = icon("IconRuntimeHistory", () =>
  outline(
    `M3 50H51${box(7, 30, 8, 20)}${box(21, 22, 8, 28)}${box(35, 34, 8, 16)}${circle(39, 16, 11)}M39 9V16H45`,
  ),
);

const CALENDAR = `${box(5, 8, 44, 42, 3)}M16 4V12M38 4V12M5 21H49`;

export const IconCalendarEmpty = icon("IconCalendarEmpty", () => roundOutline(CALENDAR));
export const IconCalendar = icon("IconCalendar", () =>
  roundOutline(`${CALENDAR}M16 21V50M27 21V50M38 21V50M5 30.7H49M5 40.3H49`),
);

const HAND = (length: number, degrees: number) => place(`M-1.5-3V${-length}H1.5V-3`, 27, 27, 1, degrees);

export const IconClock = icon("IconClock", () =>
  outline(circle(27, 27, 23) + HAND(18, 0) + HAND(13, 225) + circle(27, 27, 3)),
);
export const IconHistory = icon("IconHistory", () =>
  roundOutline(
    `${HAND(14, 0)}${HAND(11, 225)}${circle(27, 27, 3)}M6.3 34.5A22 22 0 1 0 7.8 16.3M7 5V16.3H18.3`,
  ),
);
