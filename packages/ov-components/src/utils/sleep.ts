import { enqueueIn } from "ov-components/utils/enqueueIn";

/** Resolves after `ms` milliseconds. With 0 it resolves in a later task, after React has rendered pending changes. */
export function sleep(ms: number): Promise<void> {
  return new Promise((resolve) => {
    enqueueIn(resolve, ms);
  });
}
