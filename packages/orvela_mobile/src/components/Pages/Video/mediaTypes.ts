/** Recorded videos. Everything else is a stream, which the server opens and closes for each visit. */
export const CLIP_TYPE = "video/mp4";
export const PICTURES_TYPE = "image/jpeg";
