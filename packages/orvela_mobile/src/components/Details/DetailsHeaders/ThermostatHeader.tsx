import type { Thermostat } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { VantorThermostatHeader } from "./VantorThermostatHeader";

/** The header of a residential thermostat, which also shows the speed of the compressor. */
export function ThermostatHeader({ model }: { model: DeviceWith<typeof Thermostat> }) {
  return (
    <VantorThermostatHeader
      model={model}
      compressorSpeed={model.get("compressor_speed")}
      style={{ display: "flex", flexDirection: "column", justifyContent: "center", minHeight: "20vh" }}
    />
  );
}
