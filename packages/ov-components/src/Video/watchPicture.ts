import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import type { PlayerReports } from "./player";

/** In milliseconds: the longest wait for a picture, the first or any later one. */
const LONGEST_WAIT = 15_000;
/** In milliseconds. A timer that is later than this was due while the phone slept, when no picture could come. */
const MOST_DELAY = 2000;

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
  const givingUp = createRestartableTimer((dueAt: number) => {
    if (Date.now() - dueAt > MOST_DELAY) wait();
    else giveUp();
  });

  function wait() {
    givingUp.start(LONGEST_WAIT, Date.now() + LONGEST_WAIT);
  }

  function endStall() {
    if (!isStalled) return;
    isStalled = false;
    getReports().onStallEnded?.();
  }

  function cancelTimers() {
    stalling.cancel();
    givingUp.cancel();
  }

  return {
    /** From now on pictures should come. */
    expect: wait,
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
