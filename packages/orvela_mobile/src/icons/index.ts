import { getEventDescriptionIcon } from "./eventIcon";
import { getIconModifiers, getString } from "./firstServerIcon";
import {
  getBatteryLevelIcon,
  getLightLevelIcon,
  getVolumeIcon,
  getWindowCoveringLevelIcon,
} from "./levelIcons";

/**
 * Functions that find icons. For devices, the server names the icons. For events and for levels, such as the charge of
 * a battery, the app chooses them.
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
