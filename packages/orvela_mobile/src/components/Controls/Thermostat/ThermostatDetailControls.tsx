import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { isOutOfReach } from "orvela_mobile/models/mixins/device_features/connection";
import { Frozen } from "ov-components/Frozen";
import { getTexts } from "ov-components/Locales/getTexts";
import { ThermostatDetailControls as texts } from "ov-components/Locales/sections/orvela_mobile/controls/ThermostatDetailControls";
import { template } from "ov-components/Locales/template";
import { isSet, type SetpointPair } from "ov-components/Thermostat/setpoints";
import { ThermostatSetpoints } from "ov-components/Thermostat/ThermostatSetpoints";
import type { ThermostatControlProps } from ".";
import { getAllowedSetpoints } from "./allowedSetpoints";
import { useSetpointEdit } from "./useSetpointEdit";

/** The controls for the setpoints on the thermostat's page. */
export function ThermostatDetailControls(props: ThermostatControlProps) {
  const { model } = props;
  const { occupancyMode: _, ...limits } = getAllowedSetpoints(model);
  const { isEditing, editorProps } = useSetpointEdit({
    ...props,
    describe: describeBusy,
  });

  return (
    <Frozen isFrozen={isEditing}>
      {!isOutOfReach(model) && (
        <DetailsSection>
          {/* If the user leaves the page right after changing a setpoint, the new setpoint is sent anyway. */}
          <ThermostatSetpoints {...limits} {...editorProps} onChangesCanceled={editorProps.onChangesEnded} />
        </DetailsSection>
      )}
    </Frozen>
  );
}

function describeBusy({ setpointHeat, setpointCool }: SetpointPair) {
  const { heatAndCoolToTemplate, heatToTemplate, coolToTemplate } = getTexts(texts);
  if (isSet(setpointHeat) && isSet(setpointCool)) {
    return template(heatAndCoolToTemplate, { setpointHeat, setpointCool });
  }
  if (isSet(setpointHeat)) return template(heatToTemplate, { setpointHeat });
  return isSet(setpointCool) ? template(coolToTemplate, { setpointCool }) : undefined;
}
