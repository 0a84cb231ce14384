import { defineFeature } from "./defineFeature";

export const Dimmer = defineFeature("dimmer", {
  attributes: (record: { level?: number }) => ({
    dimmer_level: record.level,
    status: `Level: ${record.level}%`,
  }),
  operations: (_device, feature) => ({
    setDimmerLevel: (level: number) =>
      feature.perform(
        "set_level",
        { value: level },
        { otherwise: "Attempted to set level on a dimmer with no set level action" },
      ),
  }),
});
