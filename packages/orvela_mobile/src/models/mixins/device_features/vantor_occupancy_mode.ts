import { flag, number, record, text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";
import { modeFields, readModeChoice } from "./mode_choice";

/** The occupancy of a commercial thermostat, and a temporary override of its schedule. */
export const VantorOccupancyMode = defineFeature("vantor_occupancy_mode", {
  fields: {
    ...modeFields,
    setpoints_override: record({ occupancy_override_mode: number }),
    occupancy_override: record({
      occupancy_override_enabled: flag,
      occupancy_override_start_time: text,
      occupancy_override_time: number,
      current_time: text,
    }),
  },
  attributes: (record) => ({
    vantorOccupancyMode: readModeChoice(record),
    /** 1 if the temporary override of the schedule ends by itself. */
    override_mode: record.setpoints_override?.occupancy_override_mode,
    override_enabled: record.occupancy_override?.occupancy_override_enabled,
    occupancy_override_start_time: record.occupancy_override?.occupancy_override_start_time,
    occupancy_override_time: record.occupancy_override?.occupancy_override_time,
    current_time: record.occupancy_override?.current_time,
  }),
  operations: (_device, feature) => ({
    setOccupancyOverride: (value: "reset" | "cancel") =>
      feature.perform(
        "set_occupancy_override",
        { value },
        {
          fetchModelWhenDone: true,
          otherwise: "Attempted to set occupancy override on a device with no set occupancy override action",
        },
      ),
  }),
});
