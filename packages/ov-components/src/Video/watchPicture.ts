import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import type { PlayerReports } from "./player";

/** In milliseconds: the longest wait for a picture, the first or any later one. */
const LONGEST_WAIT = 15_000;

interface WatchOptions {
  getReports: () => PlayerReports;
  /** In milliseconds: a picture that stands still for longer doesn't pass for a moving one. */
  stallDelay: number;
  /** No picture has come for too long. */
  giveUp: () => void;
}

/** Sees to it that a frozen picture never passes for a live one: it is told at once, and given up in the end. */
export function watchPicture({ getReports, stallDelay, giveUp }: WatchOptions) {
  let hasPicture = false;
  let isStalled = false;
  const stalling = createRestartableTimer(() => {
    isStalled = true;
    getReports().onStallStarted?.();
  });
  const givingUp = createRestartableTimer(giveUp);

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
    expect: () => givingUp.start(LONGEST_WAIT),
    /** One has come. */
    notice() {
      if (!hasPicture) {
        hasPicture = true;
        getReports().onFirstFrameShown?.();
      }
      endStall();
      stalling.start(stallDelay);
      givingUp.start(LONGEST_WAIT);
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
