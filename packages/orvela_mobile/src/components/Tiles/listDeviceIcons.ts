import type { Device } from "orvela_mobile/models/device";
import { isOutOfReach } from "orvela_mobile/models/mixins/device_features/connection";
import { type IconRecord, parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { cloneElement, type ReactElement } from "react";

/**
 * Returns the icons of a device or group. Icons of devices that aren't connected are pale, since their state may be
 * outdated.
 */
export function listDeviceIcons(device: Device): IconRecord[] {
  const isOutdated = ({ modifiers }: IconRecord) =>
    isOutOfReach(device) || modifiers.includes("disconnected");
  return parseIconsFromServer(device.get("icon"), { showThermostatTemperatureModifier: true }).map((icon) =>
    isOutdated(icon) ? makePale(icon) : icon,
  );
}

function makePale(icon: IconRecord): IconRecord {
  const element = cloneElement(icon.element as ReactElement<{ style?: object }>, { style: { opacity: 0.4 } });
  // Changes the key, so that a pale icon isn't combined with an equal icon that is up to date.
  return { ...icon, key: `${icon.key} pale`, element };
}
