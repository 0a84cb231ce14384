import { text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";
import { watchForTurn } from "./watchForTurn";

/** A garage door or gate. */
export const Barrier = defineFeature("barrier", {
  fields: { status: text },
  attributes: (record) => ({ status: record.status }),
  operations: (device, feature) => ({
    isBarrierClosed: () => device.get("status") === "closed",
    isBarrierOperable: () => feature.hasAction("operate"),
    operateBarrier: () =>
      feature.flip("operate", watchForTurn(device), {
        fetchModelWhenDone: true,
        otherwise: "Can't operate a barrier that isn't operable",
      }),
  }),
});
