import { text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";
import { watchForTurn } from "./watchForTurn";

export const Valve = defineFeature("valve", {
  fields: { status: text },
  attributes: (record) => ({ status: record.status }),
  operations: (device, feature) => ({
    isValveClosed: () => device.get("status") === "closed",
    isValveOperable: () => feature.hasAction("operate"),
    operateValve: () => feature.flip("operate", watchForTurn(device), { fetchModelWhenDone: true }),
  }),
});
