import { icon } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";
import { modeFields, readModeChoice } from "./mode_choice";

/** Whether the fan runs all the time or only when needed. */
export const ThermostatFanMode = defineFeature("thermostat_fan_mode", {
  fields: { ...modeFields, status_icon: icon },
  attributes: (record) => ({
    thermostatFanMode: { ...readModeChoice(record), statusIcon: record.status_icon },
  }),
  operations: (_device, feature) => ({
    /** Sets the mode of the fan. `ids` identifies other thermostats whose fans get the same mode. */
    setThermostatFanMode: (value: string, ids: string[] | null = null) =>
      feature.perform("update_thermostat_fan_mode", { value, ids }, { fetchModelWhenDone: true }),
  }),
});
