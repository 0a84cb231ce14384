import { text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** The error message if the device can't be switched in this way. `verb` is "turn on", "turn off" or "toggle". */
const otherwise = (verb: string) =>
  `Attempted to ${verb} a device whose switch feature had no ${verb} action`;

export const Switch = defineFeature("switch", {
  fields: { status: text },
  attributes: (record) => ({ status: record.status }),

  operations(device, feature) {
    const isOn = () => device.get("status") === "on";
    return {
      isOn,
      canSetOnAndOffSeparately: () => feature.hasAction("on") && feature.hasAction("off"),
      turnOn: () =>
        feature.perform(
          "on",
          {},
          { otherwise: otherwise("turn on"), demoEvent: "Turned on", isGranted: isOn },
        ),
      turnOff: () =>
        feature.perform(
          "off",
          {},
          { otherwise: otherwise("turn off"), demoEvent: "Turned off", isGranted: () => !isOn() },
        ),
      toggle() {
        const wasOn = isOn();
        return feature.flip("toggle", () => isOn() !== wasOn, {
          otherwise: otherwise("toggle"),
          demoEvent: wasOn ? "Turned off" : "Turned on",
        });
      },
    };
  },
});
