import type { ControlProps } from "orvela_mobile/components/Controls/ControlProps";
import { TileControlWrapper } from "orvela_mobile/components/Controls/wrappers/TileControlWrapper";
import type { Thermostat as ThermostatFeature } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { ThermostatTileControlsWrapper } from "./ThermostatTileControlsWrapper";

export type ThermostatControlProps = ControlProps<DeviceWith<typeof ThermostatFeature>>;

/** The setpoints of a thermostat on its tile. Its page uses `ThermostatDetailControls`. */
export function Thermostat(props: ThermostatControlProps) {
  return (
    <TileControlWrapper>
      <ThermostatTileControlsWrapper {...props} />
    </TileControlWrapper>
  );
}
