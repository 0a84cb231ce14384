import { flag, number, text } from "orvela_mobile/models/fields";
import { videoFeed } from "orvela_mobile/models/mixins/video_feed";
import { defineFeature } from "./defineFeature";
import { describeConnection } from "./describeConnection";

/** A camera whose picture the app itself can show. */
export const Camera = defineFeature("camera", {
  fields: {
    connected: flag,
    /** "hd" for cameras that send a video stream. Other cameras send single pictures. */
    quality: text,
    aspect_ratio: number,
  },
  attributes: (record) => ({
    connected: record.connected,
    status: describeConnection(record.connected),
    quality: record.quality,
    aspectRatio: record.aspect_ratio,
  }),
  operations: (device) => ({
    isConnected: () => Boolean(device.get("connected")),
    ...videoFeed(device),
  }),
});
