import type { IconProps } from "ov-components/IconBase";
import {
  type Icon,
  IconBatteryEmpty,
  IconBatteryFull,
  IconBatteryLow,
  IconBatteryMostlyFull,
} from "ov-components/Icons";
import type { StylesObject } from "ov-components/utils/prefixStyles";

export interface BatteryProps {
  /** The server's name of the icon with modifiers, such as "battery_mostly_empty alert". */
  icon?: string;
  /** The level in percent. */
  level?: number;
  style?: StylesObject;
}

interface Glyph {
  name?: string;
  /**
   * Above this battery level in percent, this icon is shown even if the server has named the icon of an emptier
   * battery.
   */
  above: number;
  Icon: Icon;
  ownModifiers?: IconProps["modifiers"];
}

const GLYPHS: Glyph[] = [
  { name: "battery_full", above: 75, Icon: IconBatteryFull },
  { name: "battery_mostly_full", above: 30, Icon: IconBatteryMostlyFull },
  { name: "battery_mostly_empty", above: 1, Icon: IconBatteryLow, ownModifiers: ["alert"] },
];
const EMPTY: Glyph = { above: Number.NEGATIVE_INFINITY, Icon: IconBatteryEmpty };

/** A battery icon for the device's level. */
export function MinimalBatteryIndicator({ icon, level = Number.NaN, style }: BatteryProps) {
  const [name, ...modifiers] = icon ? icon.split(" ") : [];
  const glyph = GLYPHS.find((candidate) => candidate.name === name || level > candidate.above) ?? EMPTY;
  const { Icon, ownModifiers = [] } = glyph;
  return <Icon modifiers={[...modifiers, ...ownModifiers]} style={{ verticalAlign: "bottom", ...style }} />;
}
