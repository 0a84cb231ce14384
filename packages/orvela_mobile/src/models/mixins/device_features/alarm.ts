import { text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

export const Alarm = defineFeature("alarm", {
  fields: { status: text },
  operations(_device, feature) {
    const isOn = () => feature.record.status === "on";
    return {
      isOn,
      canToggleAlarm: () => feature.hasAction("toggle"),
      toggleAlarm() {
        const wasOn = isOn();
        const otherwise = "Can't toggle an alarm with no toggle action";
        return feature.flip("toggle", () => isOn() !== wasOn, { otherwise });
      },
    };
  },
});
