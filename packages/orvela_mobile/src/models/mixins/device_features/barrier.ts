import { defineFeature } from "./defineFeature";

/** A garage door or gate. */
export const Barrier = defineFeature("barrier", {
  attributes: (record: { status?: string }) => ({ status: record.status }),
  operations: (device, feature) => ({
    isBarrierClosed: () => device.get("status") === "closed",
    isBarrierOperable: () => feature.hasAction("operate"),
    operateBarrier: () =>
      feature.perform(
        "operate",
        {},
        { fetchModelWhenDone: true, otherwise: "Can't operate a barrier that isn't operable" },
      ),
  }),
});
