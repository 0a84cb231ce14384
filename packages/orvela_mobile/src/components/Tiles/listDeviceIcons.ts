import type { Device } from "orvela_mobile/models/device";
import { isOutOfReach } from "orvela_mobile/models/mixins/device_features/connection";
import { type IconRecord, parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { cloneElement, type ReactElement } from "react";

/** The icons of a device, pale where what they tell may long be over: the device, or a member, is out of reach. */
export function listDeviceIcons(device: Device): IconRecord[] {
  const isOutdated = ({ modifiers }: IconRecord) =>
    isOutOfReach(device) || modifiers.includes("disconnected");
  return parseIconsFromServer(device.get("icon"), { showThermostatTemperatureModifier: true }).map((icon) =>
    isOutdated(icon) ? makePale(icon) : icon,
  );
}

function makePale(icon: IconRecord): IconRecord {
  const element = cloneElement(icon.element as ReactElement<{ style?: object }>, { style: { opacity: 0.4 } });
  // Never counted with one that is up to date.
  return { ...icon, key: `${icon.key} pale`, element };
}
