import type { Device } from "orvela_mobile/models/device";
import { type AttributesOf, figure, flag, text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

const fields = { sensor_type: text, value: figure, unit: text, triggered: flag, status: text };

const Type = {
  OUTDOOR_TEMPERATURE: "Outdoor Temperature",
  RELATIVE_HUMIDITY: "Relative Humidity",
  SMOKE: "Smoke",
  TEMPERATURE: "Temperature",
} as const;

const feature = defineFeature("sensor", {
  fields,
  attributes: (record) => ({ status: record.status }),

  operations(_device, feature) {
    /** The latest reading of each sensor type. A reading is kept if later replies don't contain its type. */
    const readings = new Map<string, AttributesOf<typeof fields>>();
    feature.onRecord((reading) => {
      if (reading.sensor_type) readings.set(reading.sensor_type, reading);
    });

    return {
      getSensorTypes: () => [...readings.keys()],
      getSensorValue: (type: string) => readings.get(type)?.value,

      /**
       * Returns the latest reading of a sensor type with its unit, such as "22 C" or "45%", or null if there is none.
       */
      getSensorDisplayValue(type: string): string | null {
        const { value, unit = "" } = readings.get(type) ?? {};
        if (value === undefined) return null;
        return /^[a-z]+$/i.test(unit) ? `${value} ${unit}` : `${value}${unit}`;
      },
    };
  },
});

/** A device with one or more sensors. */
export const Sensor = Object.assign(feature, { Type });

/** Returns the reading of a sensor as a number, or NaN if there is none. */
export const readSensor = (device: Device, type: string): number =>
  device.hasFeature(Sensor) ? Number.parseFloat(String(device.getSensorValue(type))) : Number.NaN;
