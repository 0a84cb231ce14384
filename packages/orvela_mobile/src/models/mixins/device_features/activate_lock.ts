import { flag } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** A lock that the app can't open itself. The app activates the lock, which can then be opened at the door. */
export const ActivateLock = defineFeature("activate_lock", {
  fields: { is_activatable: flag },
  attributes: (record) => ({ isActivatable: record.is_activatable ?? false }),
  operations: (_device, feature) => ({
    activate: () => feature.perform("activate", {}, { demoEvent: "Activated" }),
  }),
});
