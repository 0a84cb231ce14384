import { enqueueIn } from "ov-components/utils/enqueueIn";

/** Resolves after `ms` milliseconds; with 0 in a later task, after pending view updates. */
export function sleep(ms: number): Promise<void> {
  return new Promise((resolve) => {
    enqueueIn(resolve, ms);
  });
}
