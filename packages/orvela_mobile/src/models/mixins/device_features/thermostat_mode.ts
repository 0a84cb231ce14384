import { defineFeature } from "./defineFeature";
import { type ModeRecord, readModeChoice } from "./mode_choice";

/** Heating, cooling, both or none. */
export const ThermostatMode = defineFeature("thermostat_mode", {
  attributes: (record: ModeRecord & { name: string }) => ({ thermostatMode: readModeChoice(record) }),
  operations: (_device, feature) => ({
    /** `ids` names further thermostats that take the mode as well. */
    setThermostatMode: (value: string, ids: string[] | null = null) =>
      feature.perform("update_thermostat_mode", { value, ids }, { fetchModelWhenDone: true }),
  }),
});
