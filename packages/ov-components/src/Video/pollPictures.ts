import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { encodeCanvas, type Player, type PlayerProps, RETRY_DELAY } from "./player";
import { watchPicture } from "./watchPicture";

/** In milliseconds, from the start of one request to the start of the next. */
const MIN_IMAGE_INTERVAL = 100;
/** In milliseconds. Cameras behind a slow line send one picture a second: that is no stall. */
const LEAST_STALL_DELAY = 2000;

/** A player that asks for one picture after the other and draws each into the canvas. */
export function pollPictures(canvas: HTMLCanvasElement, getProps: () => PlayerProps) {
  let isPlaying = false;
  let isFirst = true;
  /** By the page's own clock: that of the phone may be set back meanwhile. */
  let requestedAt = 0;
  const image = new Image();
  const requesting = createRestartableTimer(request);
  const picture = watchPicture({ getReports: getProps, giveUp: stop });

  image.onload = () => {
    if (!isPlaying) return;
    if (isFirst) Object.assign(canvas, { width: image.naturalWidth, height: image.naturalHeight });
    isFirst = false;
    canvas.getContext("2d")?.drawImage(image, 0, 0);
    // Slow cameras have a pace of their own: the next picture may take twice as long as this one.
    picture.notice(Math.max(LEAST_STALL_DELAY, 2 * (performance.now() - requestedAt)));
    requesting.start(Math.max(requestedAt + MIN_IMAGE_INTERVAL - performance.now(), 1));
  };
  // A phone that was just taken up may not have found its Wi-Fi yet. `watchPicture` gives up after a long wait.
  image.onerror = () => {
    if (isPlaying) requesting.start(RETRY_DELAY);
  };

  function request() {
    const { source } = getProps();
    requestedAt = performance.now();
    // No cache on the way may answer with an old picture.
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
