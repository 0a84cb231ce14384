import { flag } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** A lock that can't be turned from the app, but made ready for somebody at the door. */
export const ActivateLock = defineFeature("activate_lock", {
  fields: { is_activatable: flag },
  attributes: (record) => ({ isActivatable: record.is_activatable ?? false }),
  operations: (_device, feature) => ({
    activate: () => feature.perform("activate", {}, { demoEvent: "Activated" }),
  }),
});
