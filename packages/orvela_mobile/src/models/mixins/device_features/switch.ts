import { text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** Missing actions are told in the words of the control. */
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
      turnOn: () => feature.perform("on", {}, { otherwise: otherwise("turn on"), demoEvent: "Turned on" }),
      turnOff: () =>
        feature.perform("off", {}, { otherwise: otherwise("turn off"), demoEvent: "Turned off" }),
      toggle: () =>
        feature.perform(
          "toggle",
          {},
          { otherwise: otherwise("toggle"), demoEvent: isOn() ? "Turned off" : "Turned on" },
        ),
    };
  },
});
