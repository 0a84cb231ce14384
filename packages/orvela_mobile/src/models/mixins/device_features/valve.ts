import { defineFeature } from "./defineFeature";

export const Valve = defineFeature("valve", {
  attributes: (record: { status?: string }) => ({ status: record.status }),
  operations: (device, feature) => ({
    isValveClosed: () => device.get("status") === "closed",
    isValveOperable: () => feature.hasAction("operate"),
    operateValve: () => feature.perform("operate", {}, { fetchModelWhenDone: true }),
  }),
});
