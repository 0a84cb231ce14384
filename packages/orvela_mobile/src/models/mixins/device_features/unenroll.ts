import { defineFeature } from "./defineFeature";

/** A device that can be removed from its building. */
export const Unenroll = defineFeature("unenroll", {
  operations: (_device, feature) => ({
    unenroll: () =>
      feature.perform(
        "unenroll",
        {},
        {
          updateModelWithResponse: false,
          otherwise: "Attempted to unenroll device whose unenroll feature has no unenroll action",
        },
      ),
  }),
});
