import { flushSync } from "react-dom";

let isBatching = false;

/** Runs `updater` and renders all of its state changes together, before the outermost batch returns. */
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
 * Runs `updater` inside an effect, where React can't render synchronously. React renders the changes after the effect
 * instead.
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
