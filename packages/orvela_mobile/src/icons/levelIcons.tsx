/**
 * Icons for the levels of batteries, lights, blinds and speakers, in percent. Without a level, most show 0 %: an
 * empty battery, no sound.
 */
import {
  IconBatteryEmpty,
  IconBatteryFull,
  IconBatteryLow,
  IconBatteryMostlyFull,
  IconBlindsClosed,
  IconBlindsHalfOpen,
  IconBlindsMostlyClosed,
  IconBlindsMostlyOpen,
  IconBlindsOpen,
  IconLightbulb0,
  IconLightbulb100,
  IconVolumeHigh,
  IconVolumeLow,
  IconVolumeMedium,
  IconVolumeMute,
} from "ov-components/Icons";

export function getBatteryLevelIcon(level = 0) {
  if (level > 75) return <IconBatteryFull />;
  if (level > 30) return <IconBatteryMostlyFull />;
  if (level > 1) return <IconBatteryLow modifiers={["alert"]} />;
  return <IconBatteryEmpty />;
}

/** Returns the icon of a light. A light with an unknown level counts as switched on. */
export function getLightLevelIcon(level?: number) {
  return level === 0 ? <IconLightbulb0 /> : <IconLightbulb100 />;
}

export function getWindowCoveringLevelIcon(percentageClosed = 0) {
  if (percentageClosed >= 97) return <IconBlindsClosed />;
  if (percentageClosed >= 67) return <IconBlindsMostlyClosed />;
  if (percentageClosed >= 34) return <IconBlindsHalfOpen />;
  if (percentageClosed >= 4) return <IconBlindsMostlyOpen />;
  return <IconBlindsOpen />;
}

export function getVolumeIcon(volume?: number) {
  const VolumeIcon = chooseVolumeIcon(volume);
  return <VolumeIcon />;
}

/**
 * Chooses the icon for a volume in percent. Returns a component instead of an element, so that callers can set its
 * props.
 */
export function chooseVolumeIcon(volume = 0) {
  if (volume > 75) return IconVolumeHigh;
  if (volume > 30) return IconVolumeMedium;
  return volume > 0 ? IconVolumeLow : IconVolumeMute;
}
