import {
  type AttributesOf,
  asSent,
  flag,
  list,
  number,
  oneOf,
  record,
  text,
} from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";
import {
  makeSchedule,
  SCHEDULE_CHECK_REPLIES,
  type ScheduleAttributes,
  type ScheduleModel,
  scheduleBody,
} from "./schedule";

/**
 * The setpoints whose names end in 1 apply while the rooms are occupied, those ending in 2 while the rooms are
 * unoccupied.
 */
const occupancySetpoints = {
  preset_heat1: number,
  preset_cool1: number,
  preset_heat2: number,
  preset_cool2: number,
  setpoint_limit_enabled: flag,
  setpoint_limit: number,
};

/** New setpoints for occupied and unoccupied rooms. With null, each thermostat keeps its current value. */
export type PresetChanges = Partial<
  Record<"preset_heat1" | "preset_cool1" | "preset_heat2" | "preset_cool2", number | null>
>;

/** The passcodes for the menus on the thermostat itself. "technican" is the server's spelling. */
const pins = {
  pin_enabled: flag,
  pin_passcode: text,
  technican_pin_enabled: flag,
  technican_passcode: text,
};

export type PinAccess = AttributesOf<typeof pins>;

export type AccessLevel = "NONE" | "LOW" | "MED" | "HIGH";

const inputSensor = {
  /** The server's id for the sensor. Not converted, since the id is sent back when the sensor's alert is changed. */
  sensor_id: asSent<string | number>(),
  label: text,
  enabled: flag,
  binary_sensor_enabled: flag,
  raw_temperature: number,
  binary_on_string: text,
  binary_off_string: text,
  calibrated_temperature: number,
  calibration_offset: number,
  sensor_high_limit: number,
  sensor_low_limit: number,
  notified_for_alert: flag,
  notification_type: text,
};

export type GenericInputSensor = AttributesOf<typeof inputSensor> & { sensor_id: string | number };

export const inputSensors = list(record(inputSensor, "sensor_id"));

/** The temperatures above and below which an alert is sent. */
export interface AlertLimits {
  alertHigh: number;
  alertLow: number;
}

type HighLowAlert = AlertLimits & { highLowAlertEnabled: boolean };
type HumidityAlert = AlertLimits & { humidityAlertEnabled: boolean };

const temperatureAlert = ({ alertHigh, alertLow, highLowAlertEnabled }: HighLowAlert) => ({
  temperature_high_limit: alertHigh,
  temperature_low_limit: alertLow,
  notified_for_temperature: highLowAlertEnabled,
});

const humidityAlert = ({ alertHigh, alertLow, humidityAlertEnabled }: HumidityAlert) => ({
  humidity_high_limit: alertHigh,
  humidity_low_limit: alertLow,
  notified_for_humidity: humidityAlertEnabled,
});

const pinAccess = (pins: PinAccess) => ({
  pin_enabled: pins.pin_enabled,
  pin_passcode: pins.pin_passcode,
  technican_pin_enabled: pins.technican_pin_enabled,
  technican_passcode: pins.technican_passcode,
});

/**
 * The additional functions of commercial thermostats. Most operations exist twice: for this thermostat, and for all
 * thermostats whose `device_identifier` is in `ids`.
 */
export const Vantor = defineFeature("vantor", {
  fields: {
    device_identifier: text,
    occupancy_mode: text,
    occupancy_setpoints: record(occupancySetpoints),
    high_low_temp_alert: record({ high_limit: number, low_limit: number, high_low_enabled: flag }),
    humidity_alert: record({ high_limit: number, low_limit: number, humidity_enabled: flag }),
    sensor_fault_enabled: flag,
    pin_access: record(pins),
    access_level: record({ access_level_type: oneOf<AccessLevel>("NONE", "LOW", "MED", "HIGH") }),
    generic_input_sensors: inputSensors,
    max_periods_per_day: number,
    max_period_name_length: number,
  },
  attributes: (record) => ({
    device_identifier: record.device_identifier,
    occupancy_mode: record.occupancy_mode,
    occupancy_setpoints: record.occupancy_setpoints,
    high_low_temp_alert: record.high_low_temp_alert,
    humidity_alert: record.humidity_alert,
    sensor_fault_enabled: record.sensor_fault_enabled,
    pin_access: record.pin_access,
    access_level: record.access_level,
    generic_input_sensors: record.generic_input_sensors,
  }),

  operations(_device, feature) {
    /**
     * Sends a change to the server. If the thermostat doesn't have the action, the error message names the setting as
     * `subject` and the action as `missing`.
     */
    const save = (action: string, data: object, subject: string, missing = subject) =>
      feature.perform(action, data, {
        fetchModelWhenDone: true,
        otherwise: `Attempted to set ${subject} on a device with no ${missing} action`,
      });

    return {
      setOccupancySetpoints: (setpoints: PresetChanges) =>
        save("set_occupancy_setpoints", { setpoints }, "occupancy setpoints", "set occupancy setpoints"),
      setGroupOccupancySetpoints: (ids: string[], setpoints: PresetChanges) =>
        save(
          "set_group_occupancy_setpoints",
          { device_ids: ids, setpoints },
          "group occupancy setpoints",
          "set group occupancy setpoints",
        ),

      setHighLowTempAlert: (alert: HighLowAlert) =>
        save("set_high_low_temp_alert", temperatureAlert(alert), "temperature alerts"),
      setGroupHighLowTempAlert: (ids: string[], alert: HighLowAlert) =>
        save(
          "set_group_high_low_temp_alert",
          { device_ids: ids, ...temperatureAlert(alert) },
          "group temperature alerts",
        ),

      setHumidityAlert: (alert: HumidityAlert) =>
        save("set_humidity_alert", humidityAlert(alert), "humidity alerts"),
      setGroupHumidityAlert: (ids: string[], alert: HumidityAlert) =>
        save(
          "set_group_humidity_alert",
          { device_ids: ids, ...humidityAlert(alert) },
          "group humidity alerts",
        ),

      setSensorFaultAlert: (isEnabled: boolean) =>
        save("set_sensor_fault_enabled", { value: isEnabled }, "sensor fault alerts"),
      setGroupSensorFaultAlert: (ids: string[], isEnabled: boolean) =>
        save(
          "set_group_sensor_fault_enabled",
          { device_ids: ids, value: isEnabled },
          "group sensor fault alerts",
        ),

      setSensorAlert: (
        { alertEnabled, alertHigh, alertLow }: Partial<AlertLimits> & { alertEnabled: boolean },
        notificationType: string,
        sensorId: string | number,
      ) =>
        save(
          "set_generic_sensor_alert",
          {
            notified_for_alert: alertEnabled,
            sensor_high_limit: alertHigh,
            sensor_low_limit: alertLow,
            notification_type: notificationType,
            sensor_id: sensorId,
          },
          "sensor alerts",
        ),

      setPinAccess: (pins: PinAccess) => save("set_pin_access", pinAccess(pins), "pin access"),
      setGroupPinAccess: (ids: string[], pins: PinAccess) =>
        save("set_group_pin_access", { device_ids: ids, ...pinAccess(pins) }, "group pin access"),

      setAccessLevel: (level: AccessLevel) =>
        save("set_access_level", { access_level_type: level }, "access level"),
      setGroupAccessLevel: (ids: string[], level: AccessLevel) =>
        save(
          "set_group_access_level",
          { device_ids: ids, access_level_type: level },
          "set group access level",
        ),

      canSetGroupSchedule: () => feature.hasAction("set_group_schedule"),

      setGroupSchedule: (ids: string[], schedule: ScheduleModel | ScheduleAttributes) =>
        feature.perform(
          "set_group_schedule",
          { device_ids: ids, schedule: scheduleBody(schedule) },
          { updateModelWithResponse: false, maxRequestsCount: SCHEDULE_CHECK_REPLIES },
        ),

      async getSchedulesWithDefault(): Promise<ScheduleModel[]> {
        const reply = await feature.perform(
          "get_schedules_with_default",
          {},
          {
            updateModelWithResponse: false,
            isReading: true,
            otherwise:
              "Attempted to get schedules with default on a device with no get schedules with default action",
          },
        );
        const schedules = Array.isArray(reply) ? reply : (reply as { items?: object[] }).items;
        return (schedules ?? []).map((schedule: object) =>
          makeSchedule(schedule, { ...feature.record, can_add_remove_periods: true }),
        );
      },
    };
  },
});
