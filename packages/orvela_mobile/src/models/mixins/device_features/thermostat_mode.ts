import { defineFeature } from "./defineFeature";
import { modeFields, readModeChoice } from "./mode_choice";

/** Heating, cooling, both or none. */
export const ThermostatMode = defineFeature("thermostat_mode", {
  fields: modeFields,
  attributes: (record) => ({ thermostatMode: readModeChoice(record) }),
  operations: (_device, feature) => ({
    /** `ids` names further thermostats that take the mode as well. */
    setThermostatMode: (value: string, ids: string[] | null = null) =>
      feature.perform("update_thermostat_mode", { value, ids }, { fetchModelWhenDone: true }),
  }),
});
