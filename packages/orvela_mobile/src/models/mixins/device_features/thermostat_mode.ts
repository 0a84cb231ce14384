import { defineFeature } from "./defineFeature";
import { modeFields, readModeChoice } from "./mode_choice";

/** The mode of a thermostat: heat, cool, auto or off. */
export const ThermostatMode = defineFeature("thermostat_mode", {
  fields: modeFields,
  attributes: (record) => ({ thermostatMode: readModeChoice(record) }),
  operations: (_device, feature) => ({
    /** Sets the thermostat's mode. `ids` identifies other thermostats that get the same mode. */
    setThermostatMode: (value: string, ids: string[] | null = null) =>
      feature.perform("update_thermostat_mode", { value, ids }, { fetchModelWhenDone: true }),
  }),
});
