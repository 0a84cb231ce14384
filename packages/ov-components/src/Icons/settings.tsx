import { icon, outline, roundOutline } from "./icon";
import { circle, soften } from "./pen";

/** A gear wheel with the outer radius `reach`. */
function gear(x: number, y: number, reach: number, teeth = 8): string {
  const root = reach * 0.77;
  // Half the width of a tooth, in degrees.
  const half = 64 / teeth;
  const at = (radius: number, degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${(x + radius * Math.cos(angle)).toFixed(2)} ${(y + radius * Math.sin(angle)).toFixed(2)}`;
  };
  const corners = Array.from({ length: teeth }, (_, index) => {
    const turn = (index * 360) / teeth;
    return `${at(root, turn - 1.6 * half)}L${at(reach, turn - half)}L${at(reach, turn + half)}L${at(root, turn + 1.6 * half)}`;
  });
  return `M${corners.join("L")}z`;
}

export const IconSettings = icon("IconSettings", () =>
  roundOutline(soften(gear(27, 27, 25), 1) + circle(27, 27, 9)),
);
export const IconSettingsGear = icon("IconSettingsGear", () =>
  roundOutline(gear(27, 27, 24) + circle(27, 27, 8)),
);
export const IconGears = icon("IconGears", () =>
  outline(gear(19, 34.5, 16.5) + circle(19, 34.5, 6) + gear(41.5, 12.5, 10.5, 6) + circle(41.5, 12.5, 3)),
);
