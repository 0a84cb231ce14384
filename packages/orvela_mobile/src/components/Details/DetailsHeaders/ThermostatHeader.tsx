import { type Thermostat, ThermostatCompressorSpeed } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { VantorThermostatHeader } from "./VantorThermostatHeader";

/** The header of a thermostat at home, which also tells how hard the compressor works. */
export function ThermostatHeader({ model }: { model: DeviceWith<typeof Thermostat> }) {
  const compressorSpeed = model.hasFeature(ThermostatCompressorSpeed)
    ? model.get("compressor_speed")
    : undefined;
  return (
    <VantorThermostatHeader
      model={model}
      compressorSpeed={compressorSpeed}
      style={{ display: "flex", flexDirection: "column", justifyContent: "center", minHeight: "20vh" }}
    />
  );
}
