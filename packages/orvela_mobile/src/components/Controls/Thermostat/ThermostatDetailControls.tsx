import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { isOutOfReach } from "orvela_mobile/models/mixins/device_features/connection";
import { useTexts } from "ov-components/ContextWrappers/UserLanguageContext";
import { Frozen } from "ov-components/Frozen";
import { type LocaleSet, template } from "ov-components/Locales";
import { isSet, type SetpointPair } from "ov-components/Thermostat/setpoints";
import { ThermostatSetpoints } from "ov-components/Thermostat/ThermostatSetpoints";
import type { ThermostatControlProps } from ".";
import { OccupanySetpointController } from "./OccupanySetpointController";
import { useSetpointEdit } from "./useSetpointEdit";

/** Lets the setpoints be changed on the thermostat's own page. */
export function ThermostatDetailControls(props: Omit<ThermostatControlProps, "isDetailed">) {
  const { model } = props;
  const texts = useTexts().orvela_mobile.controls.ThermostatDetailControls;
  const { isEditing, editorProps } = useSetpointEdit({
    ...props,
    describe: (pair) => describeBusy(pair, texts),
  });

  return (
    <Frozen isFrozen={isEditing}>
      {!isOutOfReach(model) && (
        <OccupanySetpointController model={model}>
          {({ occupancyMode: _, ...limits }) => (
            <DetailsSection>
              {/* Whoever leaves the page right after a change means it. */}
              <ThermostatSetpoints
                {...limits}
                {...editorProps}
                onChangesCanceled={editorProps.onChangesEnded}
              />
            </DetailsSection>
          )}
        </OccupanySetpointController>
      )}
    </Frozen>
  );
}

type Texts = LocaleSet["orvela_mobile"]["controls"]["ThermostatDetailControls"];

function describeBusy({ setpointHeat, setpointCool }: SetpointPair, texts: Texts) {
  if (isSet(setpointHeat) && isSet(setpointCool)) {
    return template(texts.heatAndCoolToTemplate, { setpointHeat, setpointCool });
  }
  if (isSet(setpointHeat)) return template(texts.heatToTemplate, { setpointHeat });
  return isSet(setpointCool) ? template(texts.coolToTemplate, { setpointCool }) : undefined;
}
