import type { ServerIcon } from "orvela_mobile/models/device";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { getEventDescriptionIcon } from "./eventIcon";
import {
  getBatteryLevelIcon,
  getLightLevelIcon,
  getVolumeIcon,
  getWindowCoveringLevelIcon,
} from "./levelIcons";

/** Chooses icons where the server names none, and reads the first icon that it names. */
export const Icons = {
  getString,
  getIconModifiers,
  getBatteryLevelIcon,
  getLightLevelIcon,
  getWindowCoveringLevelIcon,
  getVolumeIcon,
  getEventDescriptionIcon,
};

/** The name of the first known icon, followed by its modifiers. */
function getString(icon: ServerIcon | undefined): string {
  const [first] = parseIconsFromServer(icon);
  return first ? [first.name, ...first.modifiers].join(" ") : "";
}

function getIconModifiers(icon: ServerIcon | undefined): string[] {
  return parseIconsFromServer(icon)[0]?.modifiers ?? [];
}
