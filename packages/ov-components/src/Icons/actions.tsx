import { icon, outline, roundOutline } from "./icon";
import { box } from "./pen";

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

export const IconExit = icon("IconExit", () =>
  roundOutline(
    "M35 13V6a2 2 0 0 0-2-2H6a2 2 0 0 0-2 2V48a2 2 0 0 0 2 2H33a2 2 0 0 0 2-2V41M18 27H50M41 18L50 27L41 36",
  ),
);
