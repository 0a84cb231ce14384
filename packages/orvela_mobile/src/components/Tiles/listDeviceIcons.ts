import type { Device } from "orvela_mobile/models/device";
import { isOutOfReach } from "orvela_mobile/models/mixins/device_features/connection";
import { type IconRecord, parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { cloneElement, type ReactElement } from "react";

/**
 * The icons of a device. They are pale if the device, or a member of the group, isn't connected and its state may be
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
  // Another key, so that it isn't combined with an up-to-date icon.
  return { ...icon, key: `${icon.key} pale`, element };
}
