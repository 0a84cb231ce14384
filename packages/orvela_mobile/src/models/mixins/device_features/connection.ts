import type { Device } from "orvela_mobile/models/device";
import { flag, number, text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** Whether and how well the device reaches the service. */
export const Connection = defineFeature("connection", {
  fields: { signal_strength: number, connection_protocol: text, is_connected: flag },
  attributes: (record) => ({
    connection_strength: record.signal_strength,
    connection_protocol: record.connection_protocol,
    is_connected: record.is_connected,
  }),
});

/** Whether what the device has told last may no longer be so. Many have no way to tell that they are disconnected. */
export const isOutOfReach = (device: Device): boolean =>
  device.get("isUnread") === true || (device.hasFeature(Connection) && device.get("is_connected") === false);
