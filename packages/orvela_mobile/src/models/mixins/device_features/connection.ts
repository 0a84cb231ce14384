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
