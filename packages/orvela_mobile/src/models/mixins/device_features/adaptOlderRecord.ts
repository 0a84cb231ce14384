import { Link, listLinks } from "orvela_mobile/framework/link";
import { type AttributesOf, flag, number, text } from "orvela_mobile/models/fields";
import { Url } from "orvela_mobile/url";
import type { FeatureRecord } from "./defineFeature";
import { Sensor } from "./sensor";

/** The fields of older device records, which have no features. */
export const olderFields = {
  type: text,
  value: number,
  supports_user_codes: flag,
  has_temporary_code: flag,
  user_code_length: number,
  sensor_type: text,
  current_state_text: text,
  temperature: number,
  has_indoor_humidity: flag,
  indoor_humidity: number,
  has_outdoor_temperature: flag,
  outdoor_temperature: number,
};

type OlderRecord = AttributesOf<typeof olderFields>;

interface AdaptedFeature {
  name: string;
  [field: string]: unknown;
}

/** Converts the fields of an older record to feature records. */
export function adaptOlderRecord(record: OlderRecord, url: string): FeatureRecord[] {
  return [...adaptType(record, url), ...adaptClimate(record)].map((feature) => ({ actions: {}, ...feature }));
}

function adaptType(record: OlderRecord, url: string): AdaptedFeature[] {
  const link = (command: string) => ({ href: Url.withAdditionalPath(url, command) });
  switch (record.type) {
    case "switch": {
      const [on, off] = [link("on"), link("off")];
      const isOn = record.value !== 0;
      return [{ name: "switch", status: isOn ? "on" : "off", actions: { on, off, toggle: isOn ? off : on } }];
    }
    case "lock":
      if (!record.supports_user_codes) return [];
      return [
        {
          name: "access_code",
          has_temporary: record.has_temporary_code,
          code_length: record.user_code_length,
          actions: {
            set_temporary: link("set_temporary_code"),
            remove_temporary: link("remove_temporary_code"),
          },
        },
      ];
    case "solar_panel":
      return [{ ...record, name: "solar_panel" }];
    case "sensor":
      return [makeStateSensor(record, record.sensor_type), ...adaptTemperature(record)];
    case "smoke_detector":
      return [makeStateSensor(record, Sensor.Type.SMOKE)];
    case "group": {
      const members = listLinks(record, "child").map((link) => new Link(link).getData());
      return [{ name: "group", members }];
    }
    default:
      return [];
  }
}

function makeStateSensor(record: OlderRecord, sensor_type: string | undefined): AdaptedFeature {
  return { name: "sensor", sensor_type, triggered: record.value !== 0, status: record.current_state_text };
}

function adaptTemperature({ temperature }: OlderRecord): AdaptedFeature[] {
  if (temperature === undefined) return [];
  return [{ name: "sensor", sensor_type: Sensor.Type.TEMPERATURE, value: temperature, unit: "°" }];
}

function adaptClimate(record: OlderRecord): AdaptedFeature[] {
  const readings: AdaptedFeature[] = [];
  if (record.has_indoor_humidity) {
    const sensor_type = Sensor.Type.RELATIVE_HUMIDITY;
    readings.push({ name: "sensor", sensor_type, value: record.indoor_humidity, unit: "%" });
  }
  if (record.has_outdoor_temperature) {
    const sensor_type = Sensor.Type.OUTDOOR_TEMPERATURE;
    readings.push({ name: "sensor", sensor_type, value: record.outdoor_temperature, unit: "°" });
  }
  return readings;
}
