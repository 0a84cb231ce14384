import type { Device } from "orvela_mobile/models/device";
import { defineFeature } from "./defineFeature";

interface ConnectionRecord {
  signal_strength?: number | "unknown";
  connection_protocol?: string;
  is_connected?: boolean;
}

/** Whether and how well the device reaches the service. */
export const Connection = defineFeature("connection", {
  attributes: (record: ConnectionRecord) => ({
    connection_strength: record.signal_strength,
    connection_protocol: record.connection_protocol,
    is_connected: record.is_connected,
  }),
});

/** What such a device has told last may no longer be so. Others may have no way to tell. */
export const isOutOfReach = (device: Device): boolean =>
  device.hasFeature(Connection) && device.get("is_connected") === false;
