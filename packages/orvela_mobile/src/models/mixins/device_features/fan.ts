import { number, text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

function describeSpeed(speed: unknown): string {
  const rounded = typeof speed === "number" ? Math.round(speed) : Number.NaN;
  if (Number.isNaN(rounded)) return "Low";
  if (rounded === 0) return "Off";
  if (rounded <= 33) return "Low";
  return rounded <= 67 ? "Medium" : "High";
}

export const Fan = defineFeature("fan", {
  fields: {
    /** The fan's speed in percent. */
    speed: number,
    speed_increment: number,
    status: text,
  },
  attributes: (record) => ({
    fan_speed: record.speed,
    fan_speed_increment: record.speed_increment,
    status: record.status,
  }),
  operations(_device, feature) {
    const getFanSpeedLabel = (speed = feature.record.speed) => describeSpeed(speed);
    return {
      getFanSpeedLabel,
      /**
       * Sets the speed, given in percent. The server expects "Off", "Low", "Medium" or "High" instead, so the device
       * is fetched afterwards for the exact speed.
       */
      setFanSpeed: (speed: number) =>
        feature.performLatest(
          "set_speed",
          { level: getFanSpeedLabel(speed) },
          { fan_speed: speed },
          { fetchModelWhenDone: true },
        ),
    };
  },
});
