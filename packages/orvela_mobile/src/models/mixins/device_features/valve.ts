import { text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";
import { openOrClose } from "./openOrClose";

export const Valve = defineFeature("valve", {
  fields: { status: text },
  attributes: (record) => ({ status: record.status }),
  operations: (device, feature) => ({
    isValveClosed: () => device.get("status") === "closed",
    isValveOperable: () => feature.hasAction("operate"),
    operateValve: openOrClose(device, feature),
  }),
});
