import { number } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** The speed of the compressor from 0 to 1. */
export const ThermostatCompressorSpeed = defineFeature("thermostat_compressor_speed", {
  fields: { compressor_speed: number },
  attributes: (record) => ({ compressor_speed: record.compressor_speed }),
});
