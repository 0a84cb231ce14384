import { encodeCanvas, type Player, type PlayerReports } from "./player";
import { watchPicture } from "./watchPicture";

/**
 * How long a video may stand still before a stall is reported, in milliseconds. Web views report the position of a
 * playing video four times a second.
 */
const STALL_DELAY = 1000;
/** The events after which web views allow a page to turn on sound. */
const SOUND_GESTURES = ["touchend", "click", "keydown"];

/** Loads a source into a video element. Calls `fail` if the playback can't continue. */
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

/** Controls a video element and translates its events into `PlayerReports`. */
export function playElement(element: HTMLVideoElement, options: PlayElementOptions) {
  const { source, connect, getReports } = options;
  /** True from the call of `play` until the end of the video. */
  let isWanted = false;
  /** True from the first "playing" event on, also while the video is paused or stalled. */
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
    // Pauses the element, since it may still be waiting for data and would otherwise start to play later.
    element.pause();
    end("onError");
  }

  function waitForGesture(isWaiting: boolean) {
    for (const type of SOUND_GESTURES) {
      if (isWaiting) document.addEventListener(type, giveSound, true);
      else document.removeEventListener(type, giveSound, true);
    }
  }

  /**
   * Turns on the sound. If the web view doesn't accept the event as a gesture, it pauses the video, which is then
   * started again.
   */
  function giveSound({ target }: Event) {
    // A tap on a button, such as "Back" or "Stop", must not turn on the sound.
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
      // Tries again without sound, since some web views only start muted videos without a recent tap. In Low Power
      // Mode they don't start muted videos either.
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
      // Loads the video again after an error, since the element can't continue otherwise.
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
      // Releases the video decoder immediately. Phones have only a few.
      element.removeAttribute("src");
      element.load();
    },
  } satisfies Player & { dispose(): void };
}
