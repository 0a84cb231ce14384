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

/**
 * Returns the kind of video for a media type from the server. The media type may have parameters or another name,
 * such as "video/mp4; codecs=avc1" or "application/vnd.apple.mpegurl".
 */
export function getVideoKind(mediaType: string): VideoKind {
  if (/^image\//i.test(mediaType)) return "pictures";
  return /^video\//i.test(mediaType) ? "clip" : "stream";
}
