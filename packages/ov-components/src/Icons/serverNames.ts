import { IconBatteryEmpty, IconBatteryFull, IconBatteryLow, IconBatteryMostlyFull } from "./batteries";
import { IconClimate, IconThermostat } from "./climate";
import type { Icon } from "./icon";
import { IconWarning } from "./signals";

/** The icon of a name that server records use. Names are taken exactly; an unknown one has no icon. */
export function iconFromAPIName(name: string): Icon | undefined {
  return apiNameMap.get(name);
}

const apiNameMap = new Map<string, Icon>([
  ["caution", IconWarning],
  ["thermostat", IconThermostat],
  ["climate", IconClimate],
  ["temperature", IconThermostat],
  ["battery_full", IconBatteryFull],
  ["battery_mostly_full", IconBatteryMostlyFull],
  ["battery_mostly_empty", IconBatteryLow],
  ["battery_empty", IconBatteryEmpty],
]);
