/**
 * The settings of a thermostat. Most of their values are also fields of the thermostat's features, such as the mode.
 */
import { chooseMode } from "./climate";
import { type Device, findFeature, type Setting, type SettingOption } from "./device";
import { changeOccupancy, listOccupancyOptions } from "./occupancy";
import { changeScale, scaleOf } from "./temperature_scale";

export function settingsOf(device: Device): Setting[] {
  return [
    {
      type: "vantor_timed_override",
      title: "Occupancy",
      get options() {
        return listOccupancyOptions(device);
      },
      get value() {
        return listOccupancyOptions(device)[0].value;
      },
      set value(command) {
        changeOccupancy(device, command as Parameters<typeof changeOccupancy>[1]);
      },
    },
    mode(device, "system_mode", "System Mode", "thermostat_mode"),
    {
      type: "scheduling_enabled",
      title: "Scheduling",
      options: onOff,
      get value() {
        return findFeature(device, "schedule")?.fields.enabled;
      },
      set value(isEnabled) {
        Object.assign(findFeature(device, "schedule")?.fields ?? {}, { enabled: isEnabled });
      },
    },
    mode(device, "fan_mode", "Fan Mode", "thermostat_fan_mode"),
    {
      type: "emergency_heat",
      title: "Emergency Heat",
      options: [{ ...onOff[0], dialog_message: emergencyHeatWarning, cancel_by_default: true }, onOff[1]],
      value: false,
    },
    { type: "dehumidify", title: "Cooling Dehumidify Set Point", options: humidities, value: 0.5 },
    {
      type: "scale",
      title: "Temperature Scale",
      options: [
        { value: "f", label: "F" },
        { value: "c", label: "C" },
      ],
      get value() {
        return scaleOf(device);
      },
      set value(scale) {
        changeScale(device, scale);
      },
    },
  ];
}

const onOff: SettingOption[] = [
  { value: true, label: "ON" },
  { value: false, label: "OFF" },
];

const emergencyHeatWarning = "Emergency heat uses much more energy than the heat pump. Switch it on?";

const humidities = [35, 40, 45, 50, 55, 60, 65].map((percent) => ({
  value: percent / 100,
  label: `${percent}%`,
}));

const mode = (device: Device, type: string, title: string, name: string): Setting => {
  const fields = () => findFeature(device, name)?.fields ?? {};
  return {
    type,
    title,
    get options() {
      return (fields().options as (SettingOption & { header?: boolean })[]).filter(({ header }) => !header);
    },
    get value() {
      return fields().value;
    },
    set value(value) {
      chooseMode(device, name, value);
    },
  };
};
