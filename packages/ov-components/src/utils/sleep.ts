import { enqueueIn } from "ov-components/utils/enqueueIn";

/** Resolves after `ms` milliseconds; with 0 in a later turn, once the view has taken in pending changes. */
export function sleep(ms: number): Promise<void> {
  return new Promise((resolve) => {
    enqueueIn(resolve, ms);
  });
}
