/** The pictures and the video that all simulated cameras show, created by `scripts/make_media.mjs`. */
const files = import.meta.glob<string>("./media/*", { query: "?inline", import: "default", eager: true });

/** How long a camera shows each picture, in milliseconds. */
const PICTURE_DURATION = 300;
/** How many units of the video file's timestamps make up one second. */
const TICKS = 30_000n;

export const pictures = Object.keys(files)
  .filter((name) => name.endsWith(".jpg"))
  .sort()
  .map(decode);

/** The sample video, which serves as every recorded video and as the live stream. */
export const clip = decode("./media/street.mp4");

function decode(name: string): Uint8Array<ArrayBuffer> {
  return Uint8Array.from(atob(files[name].split(",")[1]), (letter) => letter.charCodeAt(0));
}

/** The current picture of a camera. */
export const takePicture = () => pictures[Math.floor(Date.now() / PICTURE_DURATION) % pictures.length];

const secondStarts = findSeconds();

/** The initialisation segment of the video stream. */
export const streamHeader = clip.slice(0, secondStarts[0]);

/** One second of the live stream, which repeats the clip endlessly with increasing timestamps. */
export function cutSecond(second: number): Uint8Array<ArrayBuffer> {
  const index = second % (secondStarts.length - 1);
  const part = clip.slice(secondStarts[index], secondStarts[index + 1]);
  const clock = new TextDecoder("latin1").decode(part).indexOf("tfdt") + 8;
  new DataView(part.buffer).setBigUint64(clock, BigInt(second) * TICKS);
  return part;
}

/**
 * Returns the positions in the file at which each second of the clip starts, and the position at which the clip ends.
 * An MP4 file is a sequence of boxes, each with its size, type and content.
 */
function findSeconds(): number[] {
  const view = new DataView(clip.buffer);
  const starts: number[] = [];
  for (let at = 0; at < clip.length; at += view.getUint32(at)) {
    const type = String.fromCharCode(...clip.subarray(at + 4, at + 8));
    if (type === "moof" || type === "mfra") starts.push(at);
  }
  return starts;
}
