import { omitBy } from "es-toolkit";
import { BaseModel } from "orvela_mobile/models/base_model";
import { flag, number, type Told, text } from "orvela_mobile/models/fields";
import { editable } from "orvela_mobile/models/mixins/editable";
import { type VideoFeed, videoFeed } from "orvela_mobile/models/mixins/video_feed";

const fields = {
  name: text,
  /** With its unit: "150 MB". */
  size: text,
  thumbnail: text,
  /** What started the recording. */
  trigger: text,
  quality: text,
  resolution: text,
  /** Kept until somebody deletes it, when the storage is full too. */
  protected: flag,
  write_protected: flag,
  media_type: text,
  created_at: text,
  aspect_ratio: number,
};

interface RecordedVideoAttributes extends Told<typeof fields> {
  id?: string;
  mediaType?: string;
  recordedAt?: string;
  aspectRatio?: number;
}

/** A clip that a camera has recorded. */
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
    // The answer to a save may leave them out: they stay as they are.
    return { ...record, ...omitBy(renamed, (value) => value === undefined) };
  }

  getResolution(): string | undefined {
    return this.get("resolution");
  }
}
