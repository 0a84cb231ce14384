/** Commercial thermostats: setpoints, modes, occupancy, schedules, alert limits, passcodes. */
import { Refusal } from "../reply";
import { advancedInfo } from "./advanced_info";
import { chooseMode, updateClimateStatus } from "./climate";
import {
  type Action,
  type ActionContext,
  type Device,
  type Fields,
  feature,
  findFeature,
  sets,
} from "./device";
import { changeOccupancy, startingOccupancy, takePresets } from "./occupancy";
import { runtimeHistory } from "./runtime_history";
import { activeScheduleOf, describeSchedule, readWeek } from "./schedule";
import { scaleOf, translate } from "./temperature_scale";
import { settingsOf } from "./thermostat_settings";
import { unenroll } from "./unenroll";

interface ThermostatDescription {
  id: number;
  name: string;
  temperature: number;
  mode?: "AUTO" | "HEAT" | "COOL" | "OFF";
  isOccupied?: boolean;
  isConnected?: boolean;
  occupiedPair?: [heat: number, cool: number];
  unoccupiedPair?: [heat: number, cool: number];
  /** Further sensors that are wired to the thermostat. */
  inputSensors?: Fields[];
}

const modeLabels = { AUTO: "Auto", COOL: "Cooling", HEAT: "Heating", OFF: "Off" };
const fanLabels = { auto: "Auto", on: "On" };

export function thermostat(description: ThermostatDescription): Device {
  const { id, name, temperature, mode = "AUTO", isOccupied = true, isConnected = true } = description;
  const [preset_heat1, preset_cool1] = description.occupiedPair ?? [70, 75];
  const [preset_heat2, preset_cool2] = description.unoccupiedPair ?? [60, 85];
  const [heat, cool] = isOccupied ? [preset_heat1, preset_cool1] : [preset_heat2, preset_cool2];
  const occupancy = isOccupied ? "occupied" : "unoccupied";

  const device: Device = {
    id,
    name,
    type: "vvk_thermostat",
    icon: undefined,
    features: [
      unenroll(),
      feature(
        "runtime_history",
        {},
        {
          get_runtime_history: { method: "GET", run: () => runtimeHistory("Daily History") },
          get_monthly_runtime_history: { method: "GET", run: () => runtimeHistory("Monthly History") },
        },
      ),
      feature(
        "thermostat",
        {
          temperature,
          setpoint_delta: 3,
          setpoint_increment: 1,
          setpoint_heat_min: 55,
          setpoint_heat_max: 90,
          setpoint_cool_min: 60,
          setpoint_cool_max: 99,
          setpoint_heat: heat,
          setpoint_cool: cool,
        },
        { set_setpoints: { isLong: true, run: setSetpoints } },
      ),
      feature("connection", { signal_strength: 82, connection_protocol: "Wi-Fi", is_connected: isConnected }),
      modeFeature("thermostat_mode", "System Mode", modeLabels, mode),
      modeFeature("thermostat_fan_mode", "Fan Mode", fanLabels, "auto"),
      feature(
        "schedule",
        { enabled: true, max_period_name_length: 10, max_periods_per_day: 6, can_add_remove_periods: true },
        {
          enable_scheduling: sets({ enabled: true }),
          get_active_schedule: { run: ({ device }) => activeScheduleOf(device) },
          get_default_schedule: {
            method: "GET",
            run: ({ account }) => describeSchedule(account.schedules[0]),
          },
          set_active_schedule: {
            isLong: true,
            run: ({ device, body }) => {
              Object.assign(activeScheduleOf(device), readWeek(body));
              return { message: "Schedule saved." };
            },
          },
        },
        { collection_url: `/mobile/schedules?device_id=${id}` },
      ),
      feature(
        "vantor",
        {
          device_identifier: `MarlekKl608c-${id}`,
          occupancy_mode: occupancy,
          occupancy_setpoints: { preset_heat1, preset_cool1, preset_heat2, preset_cool2 },
          max_period_name_length: 10,
          max_periods_per_day: 6,
          high_low_temp_alert: { high_low_enabled: false, high_limit: 100, low_limit: 45 },
          humidity_alert: { humidity_enabled: false, high_limit: 60, low_limit: 30 },
          sensor_fault_enabled: false,
          pin_access: {
            pin_enabled: true,
            pin_passcode: "8306",
            technican_pin_enabled: false,
            technican_passcode: "9164",
          },
          access_level: { access_level_type: "NONE" },
          generic_input_sensors: description.inputSensors,
        },
        {
          ...oneOrMany("occupancy_setpoints", (device, { setpoints }) => changePresets(device, setpoints)),
          ...singleAndGroup("high_low_temp_alert", (body) => ({
            high_low_temp_alert: {
              high_low_enabled: body.notified_for_temperature,
              high_limit: body.temperature_high_limit,
              low_limit: body.temperature_low_limit,
            },
          })),
          ...singleAndGroup("humidity_alert", (body) => ({
            humidity_alert: {
              humidity_enabled: body.notified_for_humidity,
              high_limit: body.humidity_high_limit,
              low_limit: body.humidity_low_limit,
            },
          })),
          ...singleAndGroup("sensor_fault_enabled", ({ value }) => ({ sensor_fault_enabled: value })),
          ...singleAndGroup("pin_access", ({ device_ids: _, ...pins }) => ({ pin_access: pins })),
          ...singleAndGroup("access_level", ({ access_level_type }) => ({
            access_level: { access_level_type },
          })),
          ...(description.inputSensors && { set_generic_sensor_alert: { run: setSensorAlert } }),
          set_group_schedule: {
            isLong: true,
            run: ({ body, devices }) => {
              const week = readWeek(body.schedule);
              for (const each of devices(body.device_ids)) {
                const { days } = translate(week, week.temperature_scale, each);
                Object.assign(activeScheduleOf(each), { days });
              }
              return { message: "Schedules saved." };
            },
          },
          get_schedules_with_default: {
            method: "GET",
            run: ({ account }) => ({ items: account.schedules.map(describeSchedule) }),
          },
        },
      ),
      feature("vantor_occupancy_mode", startingOccupancy(isOccupied), {
        set_occupancy_override: { run: ({ device, body }) => changeOccupancy(device, body.value) },
      }),
      feature("sensor", { sensor_type: "Relative Humidity", value: 44, unit: "%" }),
      advancedInfo(id),
    ],
  };
  device.settings = settingsOf(device);
  updateClimateStatus(device);
  return device;
}

const setSetpoints: Action["run"] = ({ device, fields, body }) => {
  for (const [key, side] of [
    ["heat", "setpoint_heat"],
    ["cool", "setpoint_cool"],
  ]) {
    const value = body[key];
    if (value === undefined || value === null) continue;
    if (value < Number(fields[`${side}_min`]) || value > Number(fields[`${side}_max`])) {
      throw new Refusal(422, `The thermostat can't be set to ${value}°.`);
    }
    fields[side] = value;
  }
  updateClimateStatus(device);
};

const setSensorAlert: Action["run"] = ({ fields, body }) => {
  const { sensor_id, ...alert } = body;
  const sensors = fields.generic_input_sensors as Fields[];
  Object.assign(sensors.find((sensor) => sensor.sensor_id === sensor_id) ?? {}, alert);
};

/** Changes the setpoints for occupied and unoccupied times. Setpoints that are null in `presets` stay as they are. */
function changePresets(device: Device, presets: Fields) {
  const given = Object.entries(presets).filter(([, value]) => value !== null);
  Object.assign(
    findFeature(device, "vantor")?.fields.occupancy_setpoints as Fields,
    Object.fromEntries(given),
  );
  takePresets(device);
}

function modeFeature(name: string, label: string, labels: Record<string, string>, value: string) {
  const options = Object.entries(labels).map(([value, label]) => ({ value, label }));
  return feature(
    name,
    {
      label,
      value,
      display_value: labels[value],
      options: [{ id: name, label, value: name, header: true }, ...options],
    },
    {
      [`update_${name}`]: {
        isLong: true,
        run: ({ device, body, devices }) => {
          for (const each of body.ids ? devices(body.ids) : [device]) chooseMode(each, name, body.value);
        },
      },
    },
  );
}

/** Creates two actions that make the same change: one on a single thermostat, the other on several thermostats. */
const oneOrMany = (name: string, change: (device: Device, body: ActionContext["body"]) => void) =>
  ({
    [`set_${name}`]: { run: ({ device, body }) => change(device, body) },
    [`set_group_${name}`]: {
      isLong: true,
      run: ({ device, body, devices }) => {
        for (const each of devices(body.device_ids)) change(each, translate(body, scaleOf(device), each));
      },
    },
  }) satisfies Record<string, Action>;

/** Creates two actions that set fields of the feature "vantor": one on a single thermostat, the other on several. */
const singleAndGroup = (name: string, read: (body: ActionContext["body"]) => Fields) =>
  oneOrMany(name, (device, body) => {
    Object.assign(findFeature(device, "vantor")?.fields ?? {}, read(body));
  });
