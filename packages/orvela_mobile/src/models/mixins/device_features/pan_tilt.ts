import { defineFeature } from "./defineFeature";

/** A camera that the user can turn from the app. */
export const PanTilt = defineFeature("pan_tilt", {
  operations(_device, feature) {
    const move = (direction: string) =>
      feature.perform(
        direction,
        {},
        {
          updateModelWithResponse: false,
          otherwise:
            "Attempted to use pan/tilt on a device with no associated action in its pan_tilt feature",
        },
      );
    return {
      panLeft: () => move("left"),
      panRight: () => move("right"),
      tiltUp: () => move("up"),
      tiltDown: () => move("down"),
    };
  },
});
