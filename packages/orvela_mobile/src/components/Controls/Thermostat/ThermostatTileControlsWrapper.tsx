import { Connection } from "orvela_mobile/models/mixins/device_features";
import { Frozen } from "ov-components/Frozen";
import { ThermostatTileControls } from "ov-components/Thermostat/TileControls";
import type { ThermostatControlProps } from ".";
import { getAllowedSetpoints } from "./allowedSetpoints";
import { useSetpointEdit } from "./useSetpointEdit";

/** The controls for the setpoints on the thermostat's tile. */
export function ThermostatTileControlsWrapper(props: ThermostatControlProps) {
  const { model } = props;
  const { isEditing, editorProps } = useSetpointEdit(props);

  return (
    <Frozen isFrozen={isEditing}>
      <ThermostatTileControls
        {...getAllowedSetpoints(model)}
        {...editorProps}
        isConnected={model.hasFeature(Connection) ? model.get("is_connected") : undefined}
      />
    </Frozen>
  );
}
