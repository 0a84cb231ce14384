import {
  IconBatteryFull,
  IconCamera,
  IconCameraDisconnected,
  IconCheck,
  IconDroplets,
  IconEqualizer,
  IconFire,
  IconLightning,
  IconLightSwitchOff,
  IconLightSwitchOn,
  IconLocked,
  IconPause,
  IconPencil,
  IconPlay,
  IconRachioLogo,
  IconRefresh,
  IconRemove,
  IconSmokeDetector,
  IconSmokeDetectorTriggered,
  IconSnowflake,
  IconThermostat,
  IconUnlocked,
  IconWand,
  IconWarning,
  IconWaterDrop,
  IconWaterDropOff,
  IconWifi,
} from "ov-components/Icons";
import type { ReactElement } from "react";
import {
  getBatteryLevelIcon,
  getLightLevelIcon,
  getVolumeIcon,
  getWindowCoveringLevelIcon,
} from "./levelIcons";

interface Rule {
  /**
   * Matches the event's description in lower case. A group in the pattern captures a percentage, which is passed to
   * `icon`.
   */
  words: RegExp;
  icon: ReactElement | ((percentage: number, description: string) => ReactElement);
}

/**
 * The rules that choose an event's icon by its description. The first match is used, so "unlocked" must come before
 * "locked".
 */
const RULES: Rule[] = [
  { words: /battery level: (\d+)%/, icon: getBatteryLevelIcon },
  { words: /battery/, icon: <IconBatteryFull /> },
  { words: /automation/, icon: <IconWand /> },
  { words: /rachio/, icon: (_, description) => getSprinklerIcon(description) },
  { words: /unlocked/, icon: <IconUnlocked /> },
  { words: /locked|activated/, icon: <IconLocked /> },
  { words: /new temperature/, icon: <IconThermostat /> },
  { words: /cool setpoint/, icon: <IconSnowflake /> },
  { words: /heat setpoint/, icon: <IconFire /> },
  { words: /humidity/, icon: <IconDroplets /> },
  { words: /turned off/, icon: <IconLightSwitchOff /> },
  { words: /turned on/, icon: <IconLightSwitchOn /> },
  { words: /camera disconnected/, icon: <IconCameraDisconnected /> },
  { words: /camera connected/, icon: <IconCamera /> },
  { words: /signal report/, icon: <IconWifi /> },
  { words: /smoke detected/, icon: <IconSmokeDetectorTriggered /> },
  { words: /smoke cleared/, icon: <IconSmokeDetector /> },
  { words: /no .* detected/, icon: <IconCheck /> },
  { words: /tamper|alarm|motion|water/, icon: <IconWarning /> },
  { words: /reset/, icon: <IconRefresh /> },
  { words: /triggered/, icon: <IconLightning /> },
  { words: /changed.*mode/, icon: <IconEqualizer /> },
  { words: /set to play/, icon: <IconPlay /> },
  { words: /set to pause/, icon: <IconPause /> },
  { words: /volume set to (\d+)%/, icon: getVolumeIcon },
  { words: /set to (\d+)% closed/, icon: getWindowCoveringLevelIcon },
  { words: /set to (\d+)% open/, icon: (percentage) => getWindowCoveringLevelIcon(100 - percentage) },
  { words: /set to (\d+)%/, icon: getLightLevelIcon },
  { words: /editcontact/, icon: <IconPencil /> },
  { words: /deletecontact/, icon: <IconRemove style={{ color: "#E2231A" }} /> },
];

/** Chooses the icon of an event by the words in its description. */
export function getEventDescriptionIcon(initialDescription: unknown): ReactElement | undefined {
  if (typeof initialDescription !== "string") return undefined;

  const description = initialDescription.toLowerCase();
  for (const { words, icon } of RULES) {
    const match = description.match(words);
    if (match) return typeof icon === "function" ? icon(Number(match[1]), description) : icon;
  }
  return <IconCheck />;
}

function getSprinklerIcon(description: string): ReactElement {
  if (/^water(ed|ing)|started manual schedule/.test(description)) return <IconWaterDrop />;
  if (description.startsWith("stopped manual schedule")) return <IconWaterDropOff />;
  return <IconRachioLogo />;
}
