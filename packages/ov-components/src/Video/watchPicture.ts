import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { limitWait } from "ov-components/utils/limitWait";
import type { PlayerReports } from "./player";

/** How long to wait for the first or any later picture before giving up, in milliseconds. */
const LONGEST_WAIT = 15_000;

interface WatchOptions {
  getReports: () => PlayerReports;
  /** Called if no picture has come for `LONGEST_WAIT`. */
  giveUp: () => void;
}

/** Detects frozen pictures: first reports a stall, then gives up. */
export function watchPicture({ getReports, giveUp }: WatchOptions) {
  let hasPicture = false;
  let isStalled = false;
  const stalling = createRestartableTimer(() => {
    isStalled = true;
    getReports().onStallStarted?.();
  });
  let endWait = () => {};

  function wait() {
    endWait();
    endWait = limitWait(LONGEST_WAIT, giveUp);
  }

  function endStall() {
    if (!isStalled) return;
    isStalled = false;
    getReports().onStallEnded?.();
  }

  function cancelTimers() {
    stalling.cancel();
    endWait();
  }

  return {
    /**
     * Starts to wait for a picture. With `stallDelay`, a stall is reported if no picture comes within this many
     * milliseconds.
     */
    expect(stallDelay?: number) {
      if (stallDelay) stalling.start(stallDelay);
      wait();
    },
    /**
     * Call this for each new picture. If the next picture takes longer than `stallDelay` milliseconds, a stall is
     * reported.
     */
    notice(stallDelay: number) {
      if (!hasPicture) {
        hasPicture = true;
        getReports().onFirstFrameShown?.();
      }
      endStall();
      stalling.start(stallDelay);
      wait();
    },
    /** Stops waiting for a picture, such as while the video is paused. */
    rest() {
      cancelTimers();
      endStall();
    },
    /** Ends the playback. The next picture will count as the first one again. */
    end() {
      cancelTimers();
      endStall();
      hasPicture = false;
    },
    dispose: cancelTimers,
  };
}
