import { defineFeature } from "./defineFeature";
import { type ModeRecord, readModeChoice } from "./mode_choice";

interface OccupancyModeRecord extends ModeRecord {
  name: string;
  setpoints_override?: { occupancy_override_mode?: number };
  occupancy_override?: {
    occupancy_override_enabled?: number | boolean;
    occupancy_override_start_time?: string;
    occupancy_override_time?: number;
    current_time?: string;
  };
}

/** Whether a commercial thermostat takes its rooms for occupied, and for how long against its schedule. */
export const VantorOccupancyMode = defineFeature("vantor_occupancy_mode", {
  attributes: (record: OccupancyModeRecord) => ({
    vantorOccupancyMode: readModeChoice(record),
    /** 1: the override ends by itself. */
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
