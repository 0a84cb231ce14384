/** Whether a thermostat treats its rooms as occupied. The schedule determines this, unless the user overrides it. */
import { updateClimateStatus } from "./climate";
import { type Device, type Fields, findFeature, type SettingOption } from "./device";

/**
 * The commands with which the user overrides the schedule's occupancy. "time" makes the building occupied for some
 * hours, "event" until the next period of the schedule. "reset" restarts the override, "cancel" ends it.
 */
type Command = "time" | "event" | "reset" | "cancel";

const TIMED = 1;
const UNTIL_NEXT_EVENT = 2;

export const startingOccupancy = (isOccupied: boolean): Fields => ({
  label: "Occupancy Mode Override",
  ...describe(isOccupied),
  setpoints_override: { occupancy_override_mode: 0, setpoint_expiration_time: 2 },
  occupancy_override: {
    occupancy_override_enabled: 0,
    occupancy_override_time: 2,
    get current_time() {
      return new Date().toTimeString().slice(0, 8);
    },
  },
});

const describe = (isOccupied: boolean) => ({
  value: isOccupied ? "occupied" : "unoccupied",
  display_value: isOccupied ? "Occupied" : "Unoccupied",
});

export function changeOccupancy(device: Device, command: Command): void {
  const { occupancy, vantor } = read(device);
  const override = occupancy.occupancy_override as Fields;
  const isOccupied = command !== "cancel";
  Object.assign(occupancy, describe(isOccupied));
  vantor.occupancy_mode = occupancy.value;
  override.occupancy_override_enabled = isOccupied ? 1 : 0;
  if (isOccupied) override.occupancy_override_start_time = override.current_time;
  if (command === "time" || command === "event") {
    const mode = command === "time" ? TIMED : UNTIL_NEXT_EVENT;
    Object.assign(occupancy.setpoints_override as Fields, { occupancy_override_mode: mode });
  }
  takePresets(device);
}

/** Changes the setpoints to the presets for occupied or unoccupied rooms, according to the current occupancy. */
export function takePresets(device: Device): void {
  const { occupancy, vantor, climate } = read(device);
  const presets = vantor.occupancy_setpoints as Fields;
  const pair = occupancy.value === "occupied" ? 1 : 2;
  climate.setpoint_heat = presets[`preset_heat${pair}`];
  climate.setpoint_cool = presets[`preset_cool${pair}`];
  updateClimateStatus(device);
}

/** The options of the setting "Occupancy". The first one is the current state, the others change it. */
export function listOccupancyOptions(device: Device): SettingOption[] {
  const { occupancy } = read(device);
  const { occupancy_override_enabled } = occupancy.occupancy_override as Fields;
  const { occupancy_override_mode } = occupancy.setpoints_override as Fields;
  const end = { value: "cancel", label: "End Override" };
  if (occupancy.value !== "occupied") {
    return [
      { value: "vantor_default_schedule", label: "Unoccupied" },
      { value: "event", label: "Occupied" },
      { value: "time", label: "Occupied" },
    ];
  }
  if (!occupancy_override_enabled) {
    return [{ value: "vantor_default_no_schedule_unoccupied", label: "Occupied" }];
  }
  return occupancy_override_mode === TIMED
    ? [
        { value: "vantor_default_tov_timed", label: "Occupied" },
        { value: "reset", label: "Restart Override" },
        end,
      ]
    : [{ value: "vantor_default_tov_event", label: "Occupied" }, end];
}

function read(device: Device) {
  const fieldsOf = (name: string) => findFeature(device, name)?.fields ?? {};
  return {
    occupancy: fieldsOf("vantor_occupancy_mode"),
    vantor: fieldsOf("vantor"),
    climate: fieldsOf("thermostat"),
  };
}
