import { icon, outline, roundOutline, solid } from "./icon";
import { band, box, place, soften } from "./pen";

export const IconHamburgerMenu = icon("IconHamburgerMenu", () =>
  outline("M5 13H49M5 27H49M5 41H49", { strokeLinecap: "round", strokeWidth: "3.4" }),
);

export const IconGrid = icon("IconGrid", () => {
  const places = [7.5, 22.15, 36.8];
  return roundOutline(places.flatMap((y) => places.map((x) => box(x, y, 9.7, 9.7, 1.2))).join(""));
});

export const IconListUl = icon("IconListUl", () =>
  roundOutline([12, 22, 32, 42].map((y) => `${box(5, y - 2, 4, 4)}M16 ${y}H49`).join("")),
);

export const IconClearAll = icon("IconClearAll", () =>
  solid(box(13, 12, 40, 6, 1) + box(7, 24, 40, 6, 1) + box(1, 36, 40, 6, 1)),
);

export const IconFilter = icon("IconFilter", () =>
  outline(`${soften("M4 5H50L33 27V50L21 43V27z", 1.5)}M21 27H33`),
);

export const IconPencil = icon("IconPencil", () => {
  const body = "M-6 16V-27a3 3 0 0 1 3-3H3a3 3 0 0 1 3 3V16L0 31z";
  const sharpened = "M-6 16H-2V12H2V16H6";
  const tip = "M-2.2 24H2.2L0 31z";
  return <path strokeWidth="2px" d={place(band(`${body}${sharpened}M-6-22H6`, 2) + tip, 27, 27, 1, 45)} />;
});

export const IconRefresh = icon("IconRefresh", () =>
  outline("M50 27A23 23 0 1 1 43.3 10.7M38.7 15.3L47.9 6.1L50.6 18z"),
);

export const IconVantorRefresh = icon(
  "IconVantorRefresh",
  () => solid(band("M60 32A28 28 0 1 1 51.8 12.2L55 15.4M55 4V17H42", 8)),
  { frame: "0 0 64 64" },
);

export const IconUndo = icon(
  "IconUndo",
  () => solid("M79 261A438 438 0 1 1 79 763L199 679A292 292 0 1 0 199 345zM0 100L390 490H0z"),
  { frame: "0 0 876 1024" },
);

export const IconExit = icon("IconExit", () =>
  roundOutline(
    "M35 13V6a2 2 0 0 0-2-2H6a2 2 0 0 0-2 2V48a2 2 0 0 0 2 2H33a2 2 0 0 0 2-2V41M18 27H50M41 18L50 27L41 36",
  ),
);
