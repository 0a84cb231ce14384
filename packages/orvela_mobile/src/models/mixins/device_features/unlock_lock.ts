import { defineFeature } from "./defineFeature";

/** A lock that can be unlocked from the app. */
export const UnlockLock = defineFeature("unlock_lock", {
  attributes: (record: { is_unlocked?: boolean }) => ({ isUnlocked: record.is_unlocked ?? false }),
  operations: (_device, feature) => ({
    unlock: () => feature.perform("unlock", {}, { demoEvent: "Unlocked" }),
  }),
});
