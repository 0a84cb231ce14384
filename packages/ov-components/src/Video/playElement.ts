import { encodeCanvas, type Player, type PlayerReports } from "./player";
import { watchPicture } from "./watchPicture";

/** In milliseconds. Web views tell four times a second how far a video has come. */
const STALL_DELAY = 1000;
/** What web views take for a wish of the user. */
const SOUND_GESTURES = ["touchend", "click", "keydown"];

/** Gives an element its media. `fail` is for what ends the playback for good. */
export type Connect = (
  element: HTMLVideoElement,
  source: string,
  fail: () => void,
) => { stopLoading?: () => void; disconnect?: () => void };

interface PlayElementOptions {
  source: string;
  connect: Connect;
  getReports: () => PlayerReports;
}

/** A player on top of a video element: turns the element's events into reports. */
export function playElement(element: HTMLVideoElement, options: PlayElementOptions) {
  const { source, connect, getReports } = options;
  /** Between the wish to play and the end. */
  let isWanted = false;
  /** Since the first playing event, over pauses and stalls. */
  let isStarted = false;
  const picture = watchPicture({ getReports, giveUp: fail });

  const listeners = Object.entries({
    playing() {
      if (!isWanted || isStarted) return;
      isStarted = true;
      getReports().onStarted?.();
    },
    play() {
      if (isStarted) getReports().onResumed?.();
    },
    timeupdate() {
      if (isStarted && !element.paused) picture.notice(STALL_DELAY);
    },
    pause() {
      if (!isStarted || element.ended) return;
      picture.rest();
      getReports().onPaused?.();
    },
    ended: () => end("onEnded"),
    error: fail,
  });

  function end(report: "onEnded" | "onError") {
    isWanted = false;
    isStarted = false;
    picture.end();
    getReports()[report]?.();
  }

  function fail() {
    if (!isWanted) return;
    // It may have been given up while the element still waits: it must not go on by itself.
    element.pause();
    end("onError");
  }

  function waitForGesture(isWaiting: boolean) {
    for (const type of SOUND_GESTURES) {
      if (isWaiting) document.addEventListener(type, giveSound, true);
      else document.removeEventListener(type, giveSound, true);
    }
  }

  /** A web view that doesn't take it for a gesture stops the video in place of giving it its sound. */
  function giveSound({ target }: Event) {
    // Whoever leaves or stops a silent video doesn't want to hear it.
    if (target instanceof Element && target.closest("button")) return;
    waitForGesture(false);
    const wasPlaying = !element.paused;
    element.muted = false;
    if (wasPlaying && element.paused) start();
  }

  async function start() {
    try {
      await element.play();
    } catch (failure) {
      const { name } = failure as DOMException;
      if (name === "AbortError") return;
      if (name !== "NotAllowedError") return fail();
      // Long after a tap, some web views start only what makes no sound, and phones that save power nothing at all.
      element.muted = !element.muted;
      waitForGesture(element.muted);
      if (element.muted) return start();
      picture.rest();
      getReports().onBlocked?.();
    }
  }

  for (const [type, listener] of listeners) element.addEventListener(type, listener);
  const connection = connect(element, source, fail);

  return {
    play() {
      isWanted = true;
      picture.expect(STALL_DELAY);
      // After an error only a new attempt to load helps.
      if (element.error) element.load();
      start();
    },
    pause: () => element.pause(),
    stop() {
      connection.stopLoading?.();
      element.pause();
      element.currentTime = 0;
      end("onEnded");
    },
    getImage() {
      const { videoWidth: width, videoHeight: height } = element;
      if (width === 0) return null;
      const canvas = Object.assign(document.createElement("canvas"), { width, height });
      canvas.getContext("2d")?.drawImage(element, 0, 0);
      return encodeCanvas(canvas);
    },
    dispose() {
      waitForGesture(false);
      picture.dispose();
      for (const [type, listener] of listeners) element.removeEventListener(type, listener);
      connection.disconnect?.();
      // Frees the decoder at once, of which a phone has few.
      element.removeAttribute("src");
      element.load();
    },
  } satisfies Player & { dispose(): void };
}
