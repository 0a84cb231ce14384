import { defineFeature } from "./defineFeature";

/** A lock that can be locked from the app. */
export const LockLock = defineFeature("lock_lock", {
  attributes: (record: { is_locked?: boolean }) => ({ isLocked: record.is_locked ?? false }),
  operations: (_device, feature) => ({
    lock: () => feature.perform("lock", {}, { demoEvent: "Locked" }),
  }),
});
