import { text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";
import { openOrClose } from "./openOrClose";

/** A garage door or gate. */
export const Barrier = defineFeature("barrier", {
  fields: { status: text },
  attributes: (record) => ({ status: record.status }),
  operations: (device, feature) => ({
    isBarrierClosed: () => device.get("status") === "closed",
    isBarrierOperable: () => feature.hasAction("operate"),
    operateBarrier: openOrClose(device, feature, "Can't operate a barrier that isn't operable"),
  }),
});
