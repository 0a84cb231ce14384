import type { ServerIcon } from "orvela_mobile/models/device";
import { defineFeature } from "./defineFeature";
import { type ModeRecord, readModeChoice } from "./mode_choice";

interface FanModeRecord extends ModeRecord {
  name: string;
  status_icon?: ServerIcon;
}

/** Whether the fan runs all the time or only when needed. */
export const ThermostatFanMode = defineFeature("thermostat_fan_mode", {
  attributes: (record: FanModeRecord) => ({
    thermostatFanMode: { ...readModeChoice(record), statusIcon: record.status_icon },
  }),
  operations: (_device, feature) => ({
    /** `ids` names further thermostats that take the mode as well. */
    setThermostatFanMode: (value: string, ids: string[] | null = null) =>
      feature.perform("update_thermostat_fan_mode", { value, ids }, { fetchModelWhenDone: true }),
  }),
});
