/** The media type of each kind of video. */
export const mediaTypes = {
  /** A camera that sends single pictures. */
  pictures: "image/jpeg",
  /** An HLS stream. */
  stream: "application/x-mpegURL",
  /** A recorded video. */
  clip: "video/mp4",
} as const;

export type VideoKind = keyof typeof mediaTypes;

/** Services add to a type and have other names for the same: "video/mp4; codecs=avc1", "application/vnd.apple.mpegurl". */
export function getVideoKind(mediaType: string): VideoKind {
  if (/^image\//i.test(mediaType)) return "pictures";
  return /^video\//i.test(mediaType) ? "clip" : "stream";
}
