import { defineFeature } from "./defineFeature";
import { describeConnection } from "./describeConnection";

interface StreamableRecord {
  connected?: boolean;
  /** Whether the camera streams. */
  value?: boolean;
  stream_app_url?: string;
  stream_web_url?: string;
}

/** A camera whose pictures another app or web site shows. */
export const Streamable = defineFeature("streamable", {
  attributes: (record: StreamableRecord) => ({
    status: describeConnection(record.connected),
    streamAppUrl: record.stream_app_url,
    streamWebUrl: record.stream_web_url,
  }),
  operations(_device, feature) {
    const isStreaming = () => Boolean(feature.record.value);
    return {
      isConnected: () => Boolean(feature.record.connected),
      isStreaming,
      toggleStreaming: () =>
        feature.perform(
          "set_value",
          { value: !isStreaming() },
          {
            otherwise:
              "Attempted to toggle streaming on a device whose streamable feature had no set_value action",
          },
        ),
    };
  },
});
