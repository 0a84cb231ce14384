import { Link, listLinks } from "orvela_mobile/framework/link";
import { Url } from "orvela_mobile/url";
import type { FeatureRecord } from "./defineFeature";
import { Sensor } from "./sensor";

/** Fields of device records from before there were features. */
interface OlderRecord {
  type?: string;
  value?: unknown;
  supports_user_codes?: boolean;
  has_temporary_code?: boolean;
  user_code_length?: number;
  sensor_type?: string;
  current_state_text?: string;
  temperature?: number;
  has_indoor_humidity?: boolean;
  indoor_humidity?: number;
  has_outdoor_temperature?: boolean;
  outdoor_temperature?: number;
}

interface AdaptedFeature {
  name: string;
  [field: string]: unknown;
}

/** The features that a record has by its type alone. */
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
