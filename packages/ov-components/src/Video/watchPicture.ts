import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { limitWait } from "ov-components/utils/limitWait";
import type { PlayerReports } from "./player";

/** In milliseconds: the longest wait for a picture, the first or any later one. */
const LONGEST_WAIT = 15_000;

interface WatchOptions {
  getReports: () => PlayerReports;
  /** No picture has come for too long. */
  giveUp: () => void;
}

/** Sees to it that a frozen picture never passes for a live one: it is told at once, and given up in the end. */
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
    /** From now on pictures should come. With a `stallDelay`, one that already shows doesn't pass for a moving one. */
    expect(stallDelay?: number) {
      if (stallDelay) stalling.start(stallDelay);
      wait();
    },
    /** One has come. If the next one takes longer than `stallDelay`, it doesn't pass for a moving one. */
    notice(stallDelay: number) {
      if (!hasPicture) {
        hasPicture = true;
        getReports().onFirstFrameShown?.();
      }
      endStall();
      stalling.start(stallDelay);
      wait();
    },
    /** None is expected for now. */
    rest() {
      cancelTimers();
      endStall();
    },
    /** The next one will be the first of another playback. */
    end() {
      cancelTimers();
      endStall();
      hasPicture = false;
    },
    dispose: cancelTimers,
  };
}
