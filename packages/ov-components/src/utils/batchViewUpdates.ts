import { flushSync } from "react-dom";

let isBatching = false;

/**
 * Runs `updater` and draws every view change that it makes in one pass, before the outermost batch returns.
 */
export function batchViewUpdates(updater: () => void) {
  if (isBatching) {
    updater();
    return;
  }
  isBatching = true;
  try {
    flushSync(updater);
  } finally {
    isBatching = false;
  }
}

/**
 * For view changes made while the view library is drawing, that is inside an effect: it can't be
 * interrupted there, and draws what changed by itself when the effect has ended.
 */
export function leaveDrawingToEffect(updater: () => void) {
  const wasBatching = isBatching;
  isBatching = true;
  try {
    updater();
  } finally {
    isBatching = wasBatching;
  }
}
