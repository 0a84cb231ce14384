import { circle, gear } from "./basics";
import { icon, outline, roundOutline } from "./icon";

export const IconSettingsGear = icon("IconSettingsGear", () =>
  roundOutline(gear(27, 27, 24) + circle(27, 27, 8)),
);
export const IconGears = icon("IconGears", () =>
  outline(gear(19, 34.5, 16.5) + circle(19, 34.5, 6) + gear(41.5, 12.5, 10.5, 6) + circle(41.5, 12.5, 3)),
);
