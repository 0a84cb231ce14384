import { getEventDescriptionIcon } from "./eventIcon";
import { getIconModifiers, getString } from "./firstServerIcon";
import {
  getBatteryLevelIcon,
  getLightLevelIcon,
  getVolumeIcon,
  getWindowCoveringLevelIcon,
} from "./levelIcons";

/**
 * Chooses icons for levels and events, for which the server names none, and reads the icons that the server names for
 * devices.
 */
export const Icons = {
  getString,
  getIconModifiers,
  getBatteryLevelIcon,
  getLightLevelIcon,
  getWindowCoveringLevelIcon,
  getVolumeIcon,
  getEventDescriptionIcon,
};
