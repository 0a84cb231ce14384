import { text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** Whether a thermostat in a home assumes that somebody is at home. */
export const Occupancy = defineFeature("occupancy", {
  fields: {
    /** "home", "away", "auto-away" or "unknown". */
    value: text,
  },
  operations(_device, feature) {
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
