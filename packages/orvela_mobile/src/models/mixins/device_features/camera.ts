import { videoFeed } from "orvela_mobile/models/mixins/video_feed";
import { defineFeature } from "./defineFeature";
import { describeConnection } from "./describeConnection";

interface CameraRecord {
  connected?: boolean;
  /** "hd" or another. */
  quality?: string;
  aspect_ratio?: number;
}

/** A camera whose pictures the app shows. */
export const Camera = defineFeature("camera", {
  attributes: (record: CameraRecord) => ({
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
