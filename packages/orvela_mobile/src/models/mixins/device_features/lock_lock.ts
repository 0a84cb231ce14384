import { flag } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** A lock that can be locked from the app. */
export const LockLock = defineFeature("lock_lock", {
  fields: { is_locked: flag },
  attributes: (record) => ({ isLocked: record.is_locked ?? false }),
  operations: (device, feature) => ({
    lock: () =>
      feature.perform("lock", {}, { demoEvent: "Locked", isGranted: () => device.get("isLocked") ?? false }),
  }),
});
