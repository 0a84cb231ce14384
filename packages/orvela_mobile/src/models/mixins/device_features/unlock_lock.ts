import { flag } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** A lock that can be unlocked from the app. */
export const UnlockLock = defineFeature("unlock_lock", {
  fields: { is_unlocked: flag },
  attributes: (record) => ({ isUnlocked: record.is_unlocked ?? false }),
  operations: (device, feature) => ({
    unlock: () =>
      feature.perform(
        "unlock",
        {},
        { demoEvent: "Unlocked", isGranted: () => device.get("isUnlocked") ?? false },
      ),
  }),
});
