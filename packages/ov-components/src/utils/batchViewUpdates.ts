import { flushSync } from "react-dom";

let isBatching = false;

/** Runs `updater` and renders all view changes that it makes at once, before the outermost batch returns. */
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
 * Runs `updater` inside an effect, where React can't render synchronously: it renders the changes by itself after the
 * effect.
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
