import type { Device } from "orvela_mobile/models/device";
import { defineFeature } from "./defineFeature";

interface SensorReading {
  sensor_type: string;
  value?: string | number | null;
  unit?: string;
  triggered?: boolean;
  status?: string;
}

const Type = {
  OUTDOOR_TEMPERATURE: "Outdoor Temperature",
  RELATIVE_HUMIDITY: "Relative Humidity",
  SMOKE: "Smoke",
  TEMPERATURE: "Temperature",
} as const;

const feature = defineFeature("sensor", {
  attributes: (record: SensorReading) => ({ status: record.status }),

  operations(_device, feature) {
    /** Each kind keeps its latest reading, also when a reply leaves it out. */
    const readings = new Map<string, SensorReading>();
    feature.onRecord((reading) => readings.set(reading.sensor_type, reading));

    return {
      getSensorTypes: () => [...readings.keys()],
      getSensorValue: (type: string) => readings.get(type)?.value,

      /** Such as "22 C" or "45%"; null without a reading. */
      getSensorDisplayValue(type: string): string | null {
        const { value, unit = "" } = readings.get(type) ?? {};
        if (value === undefined || value === null) return null;
        return /^[a-z]+$/i.test(unit) ? `${value} ${unit}` : `${value}${unit}`;
      },
    };
  },
});

/** A device that measures or notices something, in one or more kinds of readings. */
export const Sensor = Object.assign(feature, { Type });

/** A reading as a number, which is not a number where there is none. */
export const readSensor = (device: Device, type: string): number =>
  device.hasFeature(Sensor) ? Number.parseFloat(String(device.getSensorValue(type))) : Number.NaN;
