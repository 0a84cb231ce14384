import { omitBy } from "es-toolkit";
import { BaseModel } from "orvela_mobile/models/base_model";
import { type AttributesOf, flag, number, text } from "orvela_mobile/models/fields";
import { editable } from "orvela_mobile/models/mixins/editable";
import { type VideoFeed, videoFeed } from "orvela_mobile/models/mixins/video_feed";

const fields = {
  name: text,
  /** The size of the video file with its unit, such as "150 MB". */
  size: text,
  thumbnail: text,
  /** What started the recording. */
  trigger: text,
  quality: text,
  resolution: text,
  /** Whether the video is kept when the storage is full. */
  protected: flag,
  write_protected: flag,
  media_type: text,
  created_at: text,
  aspect_ratio: number,
};

interface RecordedVideoAttributes extends AttributesOf<typeof fields> {
  id?: string;
  mediaType?: string;
  recordedAt?: string;
  aspectRatio?: number;
}

/** A video that a camera has recorded. */
export class RecordedVideo extends editable(BaseModel)<RecordedVideoAttributes> {
  static override fields = fields;
  static override isEphemeral = true;

  declare isHD: VideoFeed["isHD"];
  declare getMediaType: VideoFeed["getMediaType"];
  declare enableWaitingForValidFeed: VideoFeed["enableWaitingForValidFeed"];
  declare openFeed: VideoFeed["openFeed"];
  declare keepFeedOpen: VideoFeed["keepFeedOpen"];
  declare startRecording: VideoFeed["startRecording"];
  declare closeFeed: VideoFeed["closeFeed"];

  override initialize(): void {
    Object.assign(this, videoFeed(this));
  }

  override onParse(reply: unknown): RecordedVideoAttributes {
    const record = super.onParse(reply);
    const renamed = {
      protected: record.write_protected,
      mediaType: record.media_type,
      recordedAt: record.created_at,
      aspectRatio: record.aspect_ratio,
    };
    // Leaves out missing fields, which then keep their values: the reply to a save may not contain all fields.
    return { ...record, ...omitBy(renamed, (value) => value === undefined) };
  }

  getResolution(): string | undefined {
    return this.get("resolution");
  }
}
