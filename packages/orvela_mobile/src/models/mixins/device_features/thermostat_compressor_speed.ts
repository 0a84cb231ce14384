import { number } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** How hard the compressor works, 1 being its full speed. */
export const ThermostatCompressorSpeed = defineFeature("thermostat_compressor_speed", {
  fields: { compressor_speed: number },
  attributes: (record) => ({ compressor_speed: record.compressor_speed }),
});
