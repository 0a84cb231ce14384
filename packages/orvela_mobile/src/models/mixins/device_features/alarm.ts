import { defineFeature } from "./defineFeature";
import type { FeatureState } from "./feature_state";

export const Alarm = defineFeature("alarm", {
  operations: (_device, feature: FeatureState<{ status?: string }>) => ({
    isOn: () => feature.record.status === "on",
    canToggleAlarm: () => feature.hasAction("toggle"),
    toggleAlarm: () =>
      feature.perform("toggle", {}, { otherwise: "Can't toggle an alarm with no toggle action" }),
  }),
});
