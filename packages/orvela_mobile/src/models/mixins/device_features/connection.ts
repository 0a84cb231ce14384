import type { Device } from "orvela_mobile/models/device";
import { flag, number, text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** Whether and how a device is connected to the server. */
export const Connection = defineFeature("connection", {
  fields: { signal_strength: number, connection_protocol: text, is_connected: flag },
  attributes: (record) => ({
    connection_strength: record.signal_strength,
    connection_protocol: record.connection_protocol,
    is_connected: record.is_connected,
  }),
});

/**
 * Whether the device's last known state may be outdated. Devices without the feature `Connection` never report that
 * they are disconnected.
 */
export const isOutOfReach = (device: Device): boolean =>
  device.get("isStateUnknown") === true ||
  (device.hasFeature(Connection) && device.get("is_connected") === false);
