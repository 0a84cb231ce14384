import { flag, text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";
import { describeConnection } from "./describeConnection";

/** A camera whose picture is shown by another app or web site. */
export const Streamable = defineFeature("streamable", {
  fields: {
    connected: flag,
    /** Whether the camera is streaming. */
    value: flag,
    stream_app_url: text,
    stream_web_url: text,
  },
  attributes: (record) => ({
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
