import { getEventDescriptionIcon } from "./eventIcon";
import { getIconModifiers, getString } from "./firstServerIcon";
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
