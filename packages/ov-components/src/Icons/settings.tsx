import { icon, outline, roundOutline } from "./icon";
import { circle, soften } from "./pen";

/** A wheel of eight teeth that reaches the given radius. */
function gear(x: number, y: number, reach: number): string {
  const root = reach * 0.77;
  const at = (radius: number, degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${(x + radius * Math.cos(angle)).toFixed(2)} ${(y + radius * Math.sin(angle)).toFixed(2)}`;
  };
  const teeth = [0, 45, 90, 135, 180, 225, 270, 315].map(
    (turn) => `${at(root, turn - 13)}L${at(reach, turn - 8)}L${at(reach, turn + 8)}L${at(root, turn + 13)}`,
  );
  return `M${teeth.join("L")}z`;
}

export const IconSettings = icon("IconSettings", () =>
  roundOutline(soften(gear(27, 27, 25), 1) + circle(27, 27, 9)),
);
export const IconSettingsGear = icon("IconSettingsGear", () =>
  roundOutline(gear(27, 27, 24) + circle(27, 27, 8)),
);
export const IconGears = icon("IconGears", () =>
  outline(gear(20.5, 33.5, 17.5) + circle(20.5, 33.5, 6) + gear(40.5, 13.5, 11.5) + circle(40.5, 13.5, 4)),
);
