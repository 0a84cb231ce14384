import { icon, outline, solid } from "./icon";
import { band, box, place } from "./pen";

const WINDOW = `${box(11.5, 7.5, 31, 3.5)}M13 11V43M41 11V43${box(10.5, 43, 33, 3.5)}`;
const PANE = { top: 14, bottom: 40 };

function blinds(slats: number): string {
  let path = WINDOW;
  let y = 11;
  for (let slat = 0; slat < slats; slat++) {
    const height = slat === 0 ? 4 : 3.2;
    path += `M17 ${y}H37L38.5 ${y + height}H15.5z`;
    y += 5.3;
  }
  const top = slats ? y + 1 : PANE.top;
  return slats === 6 ? path : path + box(16.5, top, 21, PANE.bottom - top);
}

export const IconBlindsOpen = icon("IconBlindsOpen", () => outline(blinds(0)));
export const IconBlindsMostlyOpen = icon("IconBlindsMostlyOpen", () => outline(blinds(2)));
export const IconBlindsHalfOpen = icon("IconBlindsHalfOpen", () => outline(blinds(3)));
export const IconBlindsMostlyClosed = icon("IconBlindsMostlyClosed", () => outline(blinds(4)));
export const IconBlindsClosed = icon("IconBlindsClosed", () => outline(place(blinds(6), 0.5, 1.5)));

/** Defines the icon of a window shade. `share`, from 0 to 1, is the part of the window that the shade covers. */
const shades = (name: string, share: number, fromBottom = false) =>
  icon(name, () => {
    const height = (PANE.bottom - PANE.top) * share;
    const top = fromBottom ? PANE.bottom - height : PANE.top;
    const panel = share ? box(16, top, 22, height, 1) : "";
    return solid(band(WINDOW + box(16.5, PANE.top, 21, PANE.bottom - PANE.top), 2) + panel);
  });

export const IconShadesOpen = shades("IconShadesOpen", 0);
export const IconShadesMostlyOpen = shades("IconShadesMostlyOpen", 0.41);
export const IconShadesHalfOpen = shades("IconShadesHalfOpen", 0.59);
export const IconShadesMostlyClosed = shades("IconShadesMostlyClosed", 0.77);
export const IconShadesClosed = shades("IconShadesClosed", 1);
export const IconShadesBottomMostlyOpen = shades("IconShadesBottomMostlyOpen", 0.41, true);
export const IconShadesBottomHalfOpen = shades("IconShadesBottomHalfOpen", 0.59, true);
export const IconShadesBottomMostlyClosed = shades("IconShadesBottomMostlyClosed", 0.77, true);
