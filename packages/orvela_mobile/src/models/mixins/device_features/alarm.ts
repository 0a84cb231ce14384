import { text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

export const Alarm = defineFeature("alarm", {
  fields: { status: text },
  operations: (_device, feature) => ({
    isOn: () => feature.record.status === "on",
    canToggleAlarm: () => feature.hasAction("toggle"),
    toggleAlarm: () =>
      feature.perform("toggle", {}, { otherwise: "Can't toggle an alarm with no toggle action" }),
  }),
});
