import { defineFeature } from "./defineFeature";
import type { FeatureState } from "./feature_state";

interface OccupancyRecord {
  value?: "home" | "away" | "auto-away" | "unknown";
}

/** Whether a residential thermostat takes somebody to be at home. */
export const Occupancy = defineFeature("occupancy", {
  operations(_device, feature: FeatureState<OccupancyRecord>) {
    const isHome = () => feature.record.value === "home";
    return {
      isHome,
      toggleOccupancy: () =>
        feature.perform(
          "set_value",
          { value: isHome() ? "away" : "home" },
          {
            otherwise:
              "Attempted to toggle occupancy on a device with no toggle action in its occupancy feature",
          },
        ),
    };
  },
});
