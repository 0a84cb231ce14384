import { defineFeature } from "./defineFeature";

/** How hard the compressor works, 1 being its full speed. */
export const ThermostatCompressorSpeed = defineFeature("thermostat_compressor_speed", {
  attributes: (record: { compressor_speed?: number }) => ({ compressor_speed: record.compressor_speed }),
});
