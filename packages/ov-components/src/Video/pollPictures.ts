import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { encodeCanvas, type Player, type PlayerProps, RETRY_DELAY } from "./player";
import { watchPicture } from "./watchPicture";

/** The shortest time between two requests for a picture, in milliseconds. */
const MIN_IMAGE_INTERVAL = 100;
/**
 * The shortest time without a new picture that is reported as a stall, in milliseconds. Over a slow connection, one
 * picture per second is normal.
 */
const LEAST_STALL_DELAY = 2000;

/** Creates a player that requests one picture after the other and draws it on the canvas. */
export function pollPictures(canvas: HTMLCanvasElement, getProps: () => PlayerProps) {
  let isPlaying = false;
  let isFirst = true;
  /**
   * When the latest picture was requested, by `performance.now()`. The phone's clock isn't used, since it may be
   * changed meanwhile.
   */
  let requestedAt = 0;
  const image = new Image();
  const requesting = createRestartableTimer(request);
  const picture = watchPicture({ getReports: getProps, giveUp: stop });

  image.onload = () => {
    if (!isPlaying) return;
    if (isFirst) Object.assign(canvas, { width: image.naturalWidth, height: image.naturalHeight });
    isFirst = false;
    canvas.getContext("2d")?.drawImage(image, 0, 0);
    // Reports a stall if the next picture takes twice as long as this one, but not before `LEAST_STALL_DELAY`.
    picture.notice(Math.max(LEAST_STALL_DELAY, 2 * (performance.now() - requestedAt)));
    requesting.start(Math.max(requestedAt + MIN_IMAGE_INTERVAL - performance.now(), 1));
  };
  // Requests a picture again after an error, since a phone that was just unlocked may not have reconnected to its
  // Wi-Fi yet. `watchPicture` gives up after a while.
  image.onerror = () => {
    if (isPlaying) requesting.start(RETRY_DELAY);
  };

  function request() {
    const { source } = getProps();
    requestedAt = performance.now();
    // Prevents caches from returning an old picture.
    image.src = `${source}${source.includes("?") ? "&" : "?"}uncache=${Date.now()}`;
  }

  function stop() {
    if (!isPlaying) return;
    isPlaying = false;
    requesting.cancel();
    picture.end();
    getProps().onEnded?.();
  }

  return {
    play() {
      if (isPlaying || !getProps().source) return;
      isPlaying = true;
      isFirst = true;
      image.crossOrigin = getProps().crossOrigin ?? null;
      getProps().onStarted?.();
      picture.expect();
      request();
    },
    pause: stop,
    stop,
    getImage: () => (isFirst ? null : encodeCanvas(canvas)),
    dispose() {
      requesting.cancel();
      picture.dispose();
      image.onload = null;
      image.onerror = null;
      image.src = "";
    },
  } satisfies Player & { dispose(): void };
}
