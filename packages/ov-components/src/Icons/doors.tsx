import { icon, outline, roundOutline, solid } from "./icon";
import { band, box, circle, outside, place } from "./pen";

export const IconDoor = icon("IconDoor", () => roundOutline(box(12, 4, 30, 46, 2) + circle(36, 27, 1.5)));
export const IconDoorOpen = icon("IconDoorOpen", () =>
  roundOutline(`M28 3L8 8V46L28 51z${circle(13.5, 27, 1.5)}M28 7H46V47H28`),
);

const PANES = `${box(4, 4, 46, 46)}${box(9, 9, 36, 36)}M27 9V45M9 27H45`;

export const IconWindowOk = icon("IconWindowOk", () => solid(band(PANES, 2)));
export const IconWindowNotOk = icon("IconWindowNotOk", () =>
  solid(band(`${outside(PANES, 45, 45, 9)}${circle(45, 45, 6.4)}M45 41.5V45.5M45 48V48.2`, 2)),
);

/**
 * The path of a window that slides up to open. The panes of its lower half aren't included, since only the icon of the
 * closed window shows them.
 */
const SASH = `${box(9, 47, 36, 4)}M14 47V3H40V47M14 23.5H40M14 26.5H40M27 3V23.5M14 13.3H40`;
const sashOutline = (path: string) => outline(path, { strokeWidth: "2px" });

export const IconWindowClosed = icon("IconWindowClosed", () => sashOutline(`${SASH}M27 26.5V47M14 36.7H40`));
export const IconWindowOpen = icon("IconWindowOpen", () => sashOutline(SASH));

const GARAGE = "M10 44H5V18L25 4L45 18V44H40M10 44V24a2 2 0 0 1 2-2H38a2 2 0 0 1 2 2V44";

export const IconGarageClosed = icon("IconGarageClosed", () => roundOutline(`${GARAGE}M10 44H40M35 30v7.84`));
export const IconGarageOpen = icon("IconGarageOpen", () => roundOutline(place(GARAGE, 2, 2)));
export const IconGaragePartial = icon("IconGaragePartial", () =>
  roundOutline(place(`${GARAGE}M10 44H28V22M24 30v7.84`, 2, 2)),
);
