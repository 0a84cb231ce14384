/** Commercial thermostats: setpoints, modes, occupancy, schedules, alert limits, passcodes. */
import { Refusal } from "../reply";
import { type Action, type Device, type Fields, feature, findFeature, type Setting, sets } from "./device";
import { runtimeHistory } from "./runtime_history";
import { activeScheduleOf, describeSchedule } from "./schedule";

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
      feature("unenroll", {}, { unenroll: { run: () => ({}) } }),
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
            run: ({ device, body: { days, temperature_scale } }) => {
              Object.assign(activeScheduleOf(device), { days, temperature_scale });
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
          ...singleAndGroup("occupancy_setpoints", ({ setpoints }) => ({ occupancy_setpoints: setpoints })),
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
              for (const each of devices(body.device_ids)) {
                Object.assign(activeScheduleOf(each), { days: body.schedule.days });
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
      feature(
        "vantor_occupancy_mode",
        {
          label: "Occupancy Mode Override",
          value: occupancy,
          display_value: isOccupied ? "Occupied" : "Unoccupied",
          setpoints_override: { occupancy_override_mode: 0, setpoint_expiration_time: 2 },
          occupancy_override: { occupancy_override_enabled: 0, occupancy_override_time: 2 },
        },
        { set_occupancy_override: { run: overrideOccupancy } },
      ),
      feature("sensor", { sensor_type: "Relative Humidity", value: 44, unit: "%" }),
      feature(
        "advanced_info",
        {},
        { measure_signal: { isLong: true, run: () => ({ message: "-61 dB" }) } },
        {
          items: [
            { label: "Firmware", value: "3.4.1" },
            { label: "Serial Number", value: `K${100000 + id}` },
            {
              label: "Signal",
              load_link: { href: `/mobile/devices/${id}/advanced_info/measure_signal`, method: "POST" },
              load_link_label: "Measure",
            },
          ],
        },
      ),
    ],
    settings: settingsOf(mode),
  };
  settle(device);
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
  settle(device);
};

const setSensorAlert: Action["run"] = ({ fields, body }) => {
  const { sensor_id, ...alert } = body;
  const sensors = fields.generic_input_sensors as Fields[];
  Object.assign(sensors.find((sensor) => sensor.sensor_id === sensor_id) ?? {}, alert);
};

const overrideOccupancy: Action["run"] = ({ device, fields, body }) => {
  const isOccupied = body.value === "reset";
  const word = isOccupied ? "occupied" : "unoccupied";
  Object.assign(fields, { value: word, display_value: isOccupied ? "Occupied" : "Unoccupied" });
  const override = fields.occupancy_override as Fields;
  if (isOccupied) override.occupancy_override_start_time = override.current_time;
  else override.occupancy_override_enabled = 0;
  const vantor = findFeature(device, "vantor");
  if (vantor) vantor.fields.occupancy_mode = word;
};

function modeFeature(name: string, label: string, labels: Record<string, string>, value: string) {
  const options = Object.entries(labels).map(([value, label]) => ({ value, label }));
  const change = (device: Device, value: string) => {
    const changed = findFeature(device, name);
    if (!changed || !(value in labels)) throw new Refusal(422, `${label} can't be ${value}.`);
    Object.assign(changed.fields, { value, display_value: labels[value] });
    settle(device);
  };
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
          for (const each of [device, ...devices(body.ids)]) change(each, body.value);
        },
      },
    },
  );
}

/** The two actions by which commercial fields are set on one thermostat or on many. */
function singleAndGroup(name: string, change: (body: Fields & { [key: string]: never }) => Fields) {
  return {
    [`set_${name}`]: sets(change as never),
    [`set_group_${name}`]: {
      isLong: true,
      run: ({ body, devices }) => {
        for (const each of devices(body.device_ids)) {
          Object.assign(findFeature(each, "vantor")?.fields ?? {}, change(body as never));
        }
      },
    } satisfies Action,
  };
}

const choice = (type: string, title: string, options: Record<string, unknown>, value: unknown): Setting => ({
  type,
  title,
  labels: Object.keys(options),
  values: Object.values(options),
  value,
});

const settingsOf = (mode: string): Setting[] => [
  choice("system_mode", "System Mode", { Auto: "AUTO", Cooling: "COOL", Heating: "HEAT", Off: "OFF" }, mode),
  choice("scheduling_enabled", "Scheduling", { ON: true, OFF: false }, true),
  choice("fan_mode", "Fan Mode", { Auto: "auto", On: "on" }, "auto"),
  choice(
    "dehumidify",
    "Cooling Dehumidify Set Point",
    { "40%": 0.4, "45%": 0.45, "50%": 0.5, "55%": 0.55 },
    0.5,
  ),
  choice("scale", "Temperature Scale", { F: "f", C: "c" }, "f"),
];

/** What the thermostat does follows from its mode, its setpoints and the room's temperature. */
function settle(device: Device): void {
  const climate = findFeature(device, "thermostat")?.fields;
  const mode = findFeature(device, "thermostat_mode")?.fields.value;
  if (!climate) return;
  const { temperature, setpoint_heat: heat, setpoint_cool: cool } = climate as Record<string, number>;
  const heats = (mode === "AUTO" || mode === "HEAT") && temperature < heat;
  const cools = (mode === "AUTO" || mode === "COOL") && temperature > cool;
  const isConnected = findFeature(device, "connection")?.fields.is_connected;
  climate.status = !isConnected ? "Not Connected" : heats ? "Heating" : cools ? "Cooling" : "System Idle";
  climate.status_icon = { name: climate.status, modifiers: [] };
  const modifiers = [`temperature-${temperature}`, ...(isConnected ? [] : ["disconnected"])];
  device.icon = { name: "thermostat", modifiers };
}

/** The setpoint that the mode doesn't use isn't sent. */
export function visibleClimate(device: Device, fields: Fields): Fields {
  const mode = findFeature(device, "thermostat_mode")?.fields.value;
  const uses = (one: string) => mode === "AUTO" || mode === one;
  return {
    ...fields,
    setpoint_heat: uses("HEAT") ? fields.setpoint_heat : null,
    setpoint_cool: uses("COOL") ? fields.setpoint_cool : null,
  };
}

/** The room gets as warm as that. */
export function warmTo(thermostat: Device, temperature: number): Device {
  const climate = findFeature(thermostat, "thermostat");
  if (climate) climate.fields.temperature = temperature;
  settle(thermostat);
  return thermostat;
}
